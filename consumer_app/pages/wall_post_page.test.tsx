import { act, render, screen, userEvent } from '@testing-library/react-native';
import { WallPost } from '../model/wall_posts/wall_post';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import { wallRoutes } from '../routes/wall_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const wallRequest = 'GET newwall/pitch/640';

async function openWall(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  const posts = shop.shop.shop.walls.all.filter(({ urlString }) => urlString === '640');
  const lastPost = posts[19]!;
  await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
  await settle();
  await act(
    () =>
      void rootNavigator.push(wallRoutes.wall, {
        wall: { wallPostType: WallPostType.pitch, urlString: '640' },
        title: 'A deal',
        prompt: 'Post a comment',
        lastPost: new WallPost({ commentActivityDate: new Date(lastPost.postedAt) }),
      }),
  );
  await settle(3000);
  const wallRequests = () => shop.calls.filter((call) => call.startsWith(wallRequest));
  return { ...shop, posts, wallRequests };
}

test('starts with the posts that follow `lastPost`, and loads them with a single request', async () => {
  const { posts, wallRequests } = await openWall();
  expect(screen.queryByText(posts[0]!.comment)).toBeNull();
  expect(screen.getAllByText(posts[20]!.comment)).not.toHaveLength(0);
  await settle(5000);
  expect(wallRequests()).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Post a comment' })).toBeEnabled();
});

test('hides the button to write a post if the wall does not load, and reloads the wall from the start after a tap on the error', async () => {
  const { responses, posts, wallRequests } = await openWall({ [wallRequest]: noResponse });
  expect(screen.queryByRole('button', { name: 'Post a comment' })).toBeNull();
  const failure = screen.getByText('A network error occurred. Tap to reload.');
  delete responses[wallRequest];
  await userEvent.setup().press(failure);
  await settle(3000);
  expect(wallRequests()[1]).not.toContain('commentActivityTimestamp');
  expect(screen.getAllByText(posts[0]!.comment)).not.toHaveLength(0);
});
