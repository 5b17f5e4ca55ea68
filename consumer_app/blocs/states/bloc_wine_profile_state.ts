import type { Address } from '../../model/checkout/address';
import type { Product } from '../../model/product/product';
import type { Subscription } from '../../model/subscription/subscription';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import type { Profile } from '../../model/wine_profile/profile';
import { absent, blocState } from '../bloc_state';
import { EventState } from '../event_state';

const values = {
  fetchProfile: EventState.inactive,
  fetchQuiz: EventState.inactive,
  completeQuiz: EventState.inactive,
  fetchWineCellaroSettings: EventState.inactive,
  fetchCustomer: EventState.inactive,
  /** The customer's own profile, or that of whoever was asked for. */
  profile: absent<Profile>(),
  /** Changes in place as the quiz goes on. */
  flatProfile: absent<FlatProfile>(),
  /** The Wine Cellaro subscription as it is offered. */
  subscription: absent<Subscription>(),
  suggestedAddress: absent<Address>(),
  examples: absent<readonly Product[]>(),
  /** Asks the quiz page once to turn to the question in front … */
  nextQuestion: false,
  /** … or to go on to what follows the quiz. */
  nextPage: false,
  /** The share of the quiz that is done. */
  progress: absent<number>(),
};

export type WineProfileChanges = Partial<typeof values>;

export class WineProfileState extends blocState(values) {
  /** What is named changes, also to nothing. All else stays. */
  copyWith(changes: WineProfileChanges): WineProfileState {
    return Object.assign(new WineProfileState(), this, changes);
  }
}
