import { parseLink } from '../shared/link';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { ProfileEvent } from './events/bloc_profile_event';
import { ProfileState, ProfileTab } from './states/bloc_profile_state';

const tabsByName = new Map([
  ['my_profile', ProfileTab.Subscriptions],
  ['my_subscriptions', ProfileTab.Subscriptions],
  ['my_wines', ProfileTab.MyWines],
  ['community', ProfileTab.Community],
]);

/**
 * Selects a tab of the profile when a link with the name of the tab is opened. If the profile isn't open yet, selects
 * the tab once it is.
 */
export class ProfileBloc extends BlocEventStateBase<ProfileEvent, ProfileState> {
  static readonly instance = singleton('customer', () => new ProfileBloc());

  protected async *eventHandler({ tabArguments }: ProfileEvent): AsyncGenerator<ProfileState> {
    const { fullPath } = tabArguments;
    if (typeof fullPath !== 'string') return;
    const link = fullPath.includes('://') ? fullPath : `tavirwines://${fullPath}`;
    const name = parseLink(link)?.query.tab;
    if (name !== undefined) yield new ProfileState({ tab: tabsByName.get(name) });
  }
}

export const profileBlocProvider = singletonProvider(ProfileBloc.instance);
