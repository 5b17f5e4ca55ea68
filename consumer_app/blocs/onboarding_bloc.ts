import { onboardingTexts } from '../strings/uk/onboarding_texts';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { absent, blocState } from './bloc_state';

/** One of the features that the introductory tour presents. */
export interface OnboardingItem {
  readonly title: string;
  readonly description: string;
}

export class OnboardingInitialise extends BlocEvent {
  protected readonly _kind = 'initialise';
}

class OnboardingState extends blocState({
  items: absent<readonly OnboardingItem[]>(),
}) {}

export class OnboardingBloc extends BlocEventStateBase<OnboardingInitialise, OnboardingState> {
  protected async *eventHandler() {
    yield new OnboardingState({ items: onboardingTexts.features });
  }
}
