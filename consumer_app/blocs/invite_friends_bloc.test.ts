import { addressBook } from '../platform/address_book.fake';
import { installErrorHandler } from '../shared/error_reporter';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  InviteFriendsEventActivateInviteUrl,
  InviteFriendsEventGetFriends,
  InviteFriendsEventSearchFriends,
} from './events/bloc_invite_friends_event';
import { InviteFriendsBloc } from './invite_friends_bloc';

const activate = 'POST buddy/inviteFriends/copyInvite';

beforeEach(() => {
  addressBook.reset();
  addressBook.contacts = [
    {
      name: 'Ada Lovelace',
      phones: ['07700 900123', '01632 1'],
      emails: ['countess@mail.example'],
    },
    { name: 'Béla', phones: ['+44 1632 960'], emails: [] },
    { name: 'Ada without a phone', phones: [], emails: ['ada@mail.example'] },
    // On Android, a contact without a name has its number instead of the name.
    { name: '01632 5', phones: ['01632 5'], emails: [] },
  ];
});

test.each([
  ['LOVE', ['Ada Lovelace']],
  ['0 9001', ['Ada Lovelace']],
  ['01632 1', []],
  ['Countess', ['Ada Lovelace']],
  ['ada', ['Ada Lovelace']],
  ['', ['Ada Lovelace', 'Béla', '']],
])('finds contacts by name, number or email address: "%s" finds %j', async (query, names) => {
  await localShop();
  const bloc = new InviteFriendsBloc();
  await statesAfter(bloc, new InviteFriendsEventGetFriends());
  await statesAfter(bloc, new InviteFriendsEventSearchFriends('xyz'));
  const states = await statesAfter(bloc, new InviteFriendsEventSearchFriends(query));
  expect(states.map(({ contacts }) => contacts?.map(({ name }) => name))).toEqual([names]);
});

test("returns `undefined` instead of an empty list if the contacts can't be read", async () => {
  await localShop();
  installErrorHandler(() => {});
  const bloc = new InviteFriendsBloc();
  jest.spyOn(addressBook, 'read').mockRejectedValueOnce(new Error('The device is busy'));
  const failed = await statesAfter(bloc, new InviteFriendsEventGetFriends());
  expect(failed.at(-1)).toMatchObject({ loading: false, contacts: undefined });
  const states = await statesAfter(bloc, new InviteFriendsEventGetFriends());
  expect(states.at(-1)?.contacts).toHaveLength(3);
});

test.each([true, false])(
  'checks the permission for contacts while the invitation link is being activated (permission granted: %s)',
  async (access) => {
    const { responses, holdResponses } = await localShop();
    responses[activate] = { status: 299 };
    const release = holdResponses(activate);
    addressBook.access = access;
    const bloc = new InviteFriendsBloc();
    bloc.emitEvent(new InviteFriendsEventActivateInviteUrl());
    bloc.emitEvent(new InviteFriendsEventGetFriends());
    await settled();
    expect(bloc.currentState).toMatchObject({ isFetching: true, hasPermission: access });
    await release(0);
    expect(bloc.currentState).toMatchObject({ hasNetworkFailure: true, hasPermission: access });
    expect(bloc.currentState?.contacts?.length).toBe(access ? 3 : undefined);
  },
);
