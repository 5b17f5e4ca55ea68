import { act, render, screen, userEvent } from '@testing-library/react-native';
import { GroupEventToggleSubscribeStatus } from '../blocs/events/bloc_group_event';
import { GroupBloc } from '../blocs/group_bloc';
import { Group } from '../model/groups/group';
import { groupRoutes } from '../routes/group_routes';
import { endLifetime } from '../shared/singletons';
import { noAnswer } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

const isShown = (name: string) => screen.queryByText(name) !== null;

async function change(urlString: string, isMember: boolean) {
  const event = new GroupEventToggleSubscribeStatus(new Group({ urlString }), isMember);
  await act(async () => new GroupBloc().emitEvent(event));
  await settle();
}

test('the list follows what the customer joins and leaves, however late the answers are', async () => {
  const { hold } = await localShop({}, { emailAddress: 'margaret.pell@example.com' });
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  expect(isShown('Cheese First, Questions Later')).toBe(true);

  const release = hold('GET groups/boat-people/join');
  await change('boat-people', true);
  expect(isShown('Boat People')).toBe(false);
  await act(async () => void release(0));
  await settle();
  expect(isShown('Boat People')).toBe(true);

  hold('GET customer/groups/list');
  await change('boat-people', false);
  await change('cheese-first-questions-later', false);
  expect(isShown('Boat People')).toBe(false);
  expect(isShown("You're not following any groups")).toBe(true);
});

test('after a failure a tap loads the groups again', async () => {
  const call = 'GET customer/groups/list';
  const { answers } = await localShop({ [call]: noAnswer });
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  delete answers[call];
  await userEvent.setup().press(screen.getByText(/^A network error has occurred/));
  await settle();
  expect(isShown('Bath Corkscrews')).toBe(true);
});
