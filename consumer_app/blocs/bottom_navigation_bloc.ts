import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BottomNavigationEventNavigate } from './events/bloc_bottom_navigation_event';
import type { BottomNavigationEvent } from './events/bloc_bottom_navigation_event';
import { BottomNavigationState } from './states/bloc_bottom_navigation_state';

/** Switches tabs from anywhere in the app. If the tab bar isn't rendered yet, the tab opens as soon as it is. */
export class BottomNavigationBloc extends BlocEventStateBase<
  BottomNavigationEvent,
  BottomNavigationState
> {
  static readonly instance = singleton('app', () => new BottomNavigationBloc());

  protected async *eventHandler(
    event: BottomNavigationEvent,
  ): AsyncGenerator<BottomNavigationState> {
    yield event instanceof BottomNavigationEventNavigate
      ? new BottomNavigationState(event.paths, event.tabArguments)
      : new BottomNavigationState();
  }
}
