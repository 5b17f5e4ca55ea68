import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { linkedRoutes } from '../routes/linked_routes';
import { pageRoute } from '../shared/navigation/page_route';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { CommunityTab } from '../widgets/profile/community/community_tab';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

async function openWall() {
  const shop = await localShop();
  const posts = shop.shop.shop.walls.all;
  const harvest = posts.find(({ author }) => author === 'marisol-vega')!;
  const replyRequest = `POST wall/winemaker/marisol-vega/post-comment`;
  const replies = () => shop.shop.shop.walls.repliesTo(harvest).map(({ comment }) => comment);
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('wall', async () => CommunityTab)} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  return { ...shop, harvest, replies, replyRequest };
}

const field = () => screen.getByLabelText('Write your reply...');

test('updates the numbers of likes and replies on the wall after the customer unlikes a post and replies to it', async () => {
  const { replies } = await openWall();
  await press('3 replies');
  expect(screen.getByText(/smell it from here/)).toBeOnTheScreen();
  await press('Unlike');
  await userEvent.type(field(), 'So can I');
  await press('Post');
  expect(replies()).toContain('So can I');
  expect(screen.getByText('So can I')).toBeOnTheScreen();
  expect(screen.getAllByText('Reply posted')).toHaveLength(1);
  expect(field()).toHaveProp('value', '');

  await press('Back');
  expect(screen.getByRole('button', { name: '127 likes' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '4 replies' })).toBeOnTheScreen();
});

test('shortens a reply with many lines, and moves a screen reader to the whole text after "See more"', async () => {
  const { harvest, shop } = await openWall();
  shop.shop.walls.repliesTo(harvest)[0]!.comment = `Hi${'<br />'.repeat(300)}Bye`;
  await press('3 replies');
  expect(screen.getByText('Hi...')).toBeOnTheScreen();
  expect(screen.queryByText(/Bye/)).toBeNull();
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
  await press('See more', 'link');
  expect(screen.getByText(/Bye/)).toBeOnTheScreen();
  expect(focus).toHaveBeenCalledTimes(1);
});

test('restores the draft of a reply, and clears it once the reply is published', async () => {
  const { holdResponses, replies, replyRequest } = await openWall();
  await press('3 replies');
  await userEvent.type(field(), 'So can I');
  await press('Back');
  await press('34 replies');
  expect(screen.queryByText(/smell it from here/)).toBeNull();
  expect(field()).toHaveProp('value', '');
  await press('Back');

  await press('3 replies');
  const release = holdResponses(replyRequest);
  await press('Post');
  await press('Back');
  await press('3 replies');
  expect(field()).toHaveProp('value', 'So can I');
  expect(screen.getByRole('button', { name: 'Post' })).toBeDisabled();
  void release(0);
  await settle();
  expect(field()).toHaveProp('value', '');
  expect(replies().filter((comment) => comment === 'So can I')).toHaveLength(1);

  // If the customer adds to a reply while it is in flight, the whole text stays in the field.
  await userEvent.type(field(), 'And I');
  await press('Post');
  await userEvent.type(field(), ', too');
  void release(1);
  await settle();
  expect(replies()).toContain('And I');
  expect(field()).toHaveProp('value', 'And I, too');
});

test('keeps showing the post and its replies if the request for "Unlike" fails', async () => {
  const { responses, harvest } = await openWall();
  const thread = `GET wall/${harvest.id}/replies`;
  responses[thread] = noResponse;
  await act(() => void rootNavigator.push(linkedRoutes.replies, { postId: harvest.id }));
  await settle();
  expect(screen.queryByLabelText('Write your reply...')).toBeNull();
  delete responses[thread];
  await press('No replies to show, tap to reload.');
  expect(screen.getByText(/Picking began at five/)).toBeOnTheScreen();
  expect(screen.getByText(/smell it from here/)).toBeOnTheScreen();

  responses[`POST wall/${harvest.id}/review-comment`] = noResponse;
  await press('Unlike');
  expect(screen.getByText(/smell it from here/)).toBeOnTheScreen();
  expect(field()).toBeOnTheScreen();
});

test('deletes a reply and a post in threads that links have opened, and updates the reply count on the wall', async () => {
  const { harvest, replies, shop } = await openWall();
  const open = async (postId: number) => {
    await act(() => void rootNavigator.push(linkedRoutes.replies, { postId }));
    await settle();
  };
  const deletePost = async (index: number) => {
    await userEvent.press(screen.getAllByRole('button', { name: 'More' })[index]!);
    await settle();
    await press('Delete');
    expect(screen.getByText('Delete this post?')).toBeOnTheScreen();
    await press('Delete');
    expect(screen.getByText('Post deleted')).toBeOnTheScreen();
  };
  await open(harvest.id);
  // The first "More" button belongs to the winemaker's post, which the customer can't delete.
  await deletePost(1);
  expect(screen.queryByText(/smell it from here/)).toBeNull();
  expect(replies()).toHaveLength(2);
  await press('Back');
  expect(screen.getByRole('button', { name: '2 replies' })).toBeOnTheScreen();

  const ownPost = shop.shop.walls.all.find(({ author }) => author === 'emma-harding')!;
  await open(ownPost.id);
  await deletePost(0);
  expect(screen.queryByRole('header', { name: 'Replies' })).toBeNull();
  expect(shop.shop.walls.find(ownPost.id)).toBeUndefined();

  // An old notification can still open the deleted thread.
  await open(ownPost.id);
  expect(screen.getByText('No replies to show, tap to reload.')).toBeOnTheScreen();
});
