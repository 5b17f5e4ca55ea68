import { render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { addressBook } from '../../platform/address_book.fake';
import { friendsRoutes } from '../../routes/friends_routes';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { tapAt } from '../../testing/tap_at';
import { AppNavigation } from '../navigation/app_navigation';
import { doubleTapWindow } from '../../shared/double_taps';

test.each([
  ['invites', friendsRoutes.findFriendsListing, /^Invite /, 'POST buddy/inviteFriends/email'],
  ['unfollows', friendsRoutes.myFriends, /^Unfollow /, 'GET buddy/unfollow/'],
])(
  '%s only one person on a double tap, although the next row moves to the same position',
  async (_, first, name, request) => {
    const { calls } = await localShop();
    addressBook.contacts = ['one@post.test', 'two@post.test'].map((email) => ({
      phones: [],
      emails: [email],
    }));
    await render(<AppNavigation first={first} />);
    await settle();
    const countRequests = () => calls.filter((call) => call.startsWith(request)).length;
    const user = userEvent.setup();
    const tapFirst = () => user.press(screen.getAllByRole('button', { name })[0]!);
    const before = screen.getAllByRole('button', { name }).length;
    tapAt(300, 200);
    await tapFirst();
    await settle(100);
    expect([before - screen.getAllByRole('button', { name }).length, countRequests()]).toEqual([
      1, 1,
    ]);
    // True: a tap at the same position is ignored as a double tap. False: a tap on the next row is accepted.
    expect([tapAt(300, 200), tapAt(300, 260)]).toEqual([true, false]);
    await settle(doubleTapWindow);
    expect(tapAt(300, 200)).toBe(false);
  },
);

test('moves the focus of screen readers to the next contact after an invitation', async () => {
  await localShop();
  addressBook.contacts = ['one', 'two', 'three'].map((name) => ({
    name,
    phones: [],
    emails: [`${name}@post.test`],
  }));
  await render(<AppNavigation first={friendsRoutes.findFriendsListing} />);
  await settle();
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
  await userEvent.setup().press(screen.getByRole('button', { name: 'Invite two' }));
  await settle();
  expect(focus).toHaveBeenCalledTimes(1);
  expect(focus.mock.lastCall?.[0]).toMatchObject({
    props: { children: { props: { title: 'three' } } },
  });
});
