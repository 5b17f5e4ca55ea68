import { statesAfter } from '../testing/bloc_states';
import { ProfileEventHandleArguments } from './events/bloc_profile_event';
import { ProfileBloc } from './profile_bloc';
import { ProfileTab } from './states/bloc_profile_state';

test.each<[fullPath: unknown, tabs: (ProfileTab | undefined)[]]>([
  ['tavirwines://account?tab=my_subscriptions', [ProfileTab.Subscriptions]],
  ['account?from=mail&tab=my_profile', [ProfileTab.Subscriptions]],
  ['/account?tab=my_wines#top', [ProfileTab.MyWines]],
  ['account/?tab=community', [ProfileTab.Community]],
  ['account?tab=friends', [undefined]],
  ['account', []],
  ['account ?tab=my_wines', []],
  [undefined, []],
  [7, []],
])('selects the tab that the `tab` parameter of a link names: %j', async (fullPath, tabs) => {
  const event = new ProfileEventHandleArguments({ fullPath });
  const states = await statesAfter(new ProfileBloc(), event);
  expect(states.map(({ tab }) => tab)).toEqual(tabs);
});
