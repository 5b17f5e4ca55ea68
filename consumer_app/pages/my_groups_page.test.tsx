import { act, render, screen, userEvent } from '@testing-library/react-native';
import { GroupEventFetch, GroupEventToggleSubscribeStatus } from '../blocs/events/bloc_group_event';
import { GroupBloc } from '../blocs/group_bloc';
import { Group } from '../model/groups/group';
import { groupRoutes } from '../routes/group_routes';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

const listRequest = 'GET customer/groups/list';
const isShown = (name: string) => screen.queryByText(name) !== null;

async function setMembership(urlString: string, isMember: boolean) {
  const event = new GroupEventToggleSubscribeStatus(new Group({ urlString }), isMember);
  await act(async () => new GroupBloc().emitEvent(event));
  await settle();
}

test('adds a group after the request to join it has succeeded, but removes a group as soon as the customer leaves it', async () => {
  const { holdResponses } = await localShop({}, { emailAddress: 'margaret.pell@example.com' });
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  expect(isShown('Cheese First, Questions Later')).toBe(true);

  const release = holdResponses('GET groups/boat-people/join');
  await setMembership('boat-people', true);
  expect(isShown('Boat People')).toBe(false);
  await act(async () => void release(0));
  await settle();
  expect(isShown('Boat People')).toBe(true);

  holdResponses(listRequest);
  holdResponses('GET groups/boat-people/leave');
  holdResponses('GET groups/cheese-first-questions-later/leave');
  await setMembership('boat-people', false);
  await setMembership('cheese-first-questions-later', false);
  expect(isShown('Boat People')).toBe(false);
  expect(isShown("You're not following any groups")).toBe(true);
});

test('reloads the list when the customer opens a group that they have joined on the website', async () => {
  const { responses, calls, ownResponse, shop } = await localShop();
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  calls.length = 0;
  responses[listRequest] = async (request) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    return ownResponse(request);
  };
  const joined = ['boat-people', 'names-for-cats'];
  const customer = shop.shop.customerByEmail('emma.harding@example.com')!;
  for (const urlString of joined) customer.groups.add(urlString);
  for (const urlString of joined) {
    new GroupBloc().emitEvent(new GroupEventFetch(urlString));
    await settle(50);
  }
  await settle();
  expect(isShown('Names for Cats')).toBe(true);
  expect(calls.filter((call) => call === listRequest)).toHaveLength(2);
});

test('lists a joined group that has no URL, without reloading the list', async () => {
  const groups = [{ name: 'Bath Corkscrews', iAmInThisGroup: true }];
  const { calls } = await localShop({ [listRequest]: { data: { groups } } });
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  expect(isShown('Bath Corkscrews')).toBe(true);
  expect(calls.filter((call) => call === listRequest)).toHaveLength(1);
});

test('reloads the groups after a tap on the error', async () => {
  const { responses } = await localShop({ [listRequest]: noResponse });
  await render(<AppNavigation first={groupRoutes.myGroups} />);
  await settle();
  delete responses[listRequest];
  await userEvent.setup().press(screen.getByText(/^A network error has occurred/));
  await settle();
  expect(isShown('Bath Corkscrews')).toBe(true);
});
