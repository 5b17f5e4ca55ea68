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

const read = 'GET newwall/pitch/640';

async function openWall(answers: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(answers);
  const posts = shop.shop.shop.walls.all.filter(({ urlString }) => urlString === '640');
  const last = posts[19]!;
  await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
  await settle();
  await act(
    () =>
      void rootNavigator.push(wallRoutes.wall, {
        wall: { wallPostType: WallPostType.pitch, urlString: '640' },
        title: 'A deal',
        prompt: 'Post a comment',
        lastPost: new WallPost({ commentActivityDate: new Date(last.postedAt) }),
      }),
  );
  await settle(3000);
  const reads = () => shop.calls.filter((call) => call.startsWith(read));
  return { ...shop, posts, reads };
}

test('starts with the posts that follow `lastPost`, and loads them with a single request', async () => {
  const { posts, reads } = await openWall();
  expect(screen.queryByText(posts[0]!.comment)).toBeNull();
  expect(screen.getAllByText(posts[20]!.comment)).not.toHaveLength(0);
  await settle(5000);
  expect(reads()).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Post a comment' })).toBeEnabled();
});

test('hides the button to write a post if the wall does not load, and reloads all posts after a tap on the error', async () => {
  const { answers, posts, reads } = await openWall({ [read]: noResponse });
  expect(screen.queryByRole('button', { name: 'Post a comment' })).toBeNull();
  const failure = screen.getByText('A network error occurred. Tap to reload.');
  delete answers[read];
  await userEvent.setup().press(failure);
  await settle(3000);
  expect(reads()[1]).not.toContain('commentActivityTimestamp');
  expect(screen.getAllByText(posts[0]!.comment)).not.toHaveLength(0);
});
