import { act, render, screen, userEvent } from '@testing-library/react-native';
import { WallPostBloc } from '../blocs/wall_post_bloc';
import { WallPost } from '../model/wall_posts/wall_post';
import { wallRoutes } from '../routes/wall_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { pressUntilClosed } from '../testing/press_until_closed';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('app'));

test('keeps the URLs of links when the customer edits a post that was written in HTML', async () => {
  const { shop } = await localShop();
  const stored = shop.shop.walls.all.find(({ comment }) => comment.includes('<a href'))!;
  await render(<AppNavigation first={somePage} />);
  const post = new WallPost({ id: stored.id, comment: stored.comment });
  await act(() => void rootNavigator.push(wallRoutes.editPost, { bloc: new WallPostBloc(), post }));
  await settle();
  await userEvent.type(screen.getByLabelText('Edit your comment or review...'), ' Thanks!');
  await pressUntilClosed('Done');
  expect(stored.comment).toMatch(
    /our help page \(https:\/\/www\.tavirwines\.example\/help\)\. Thanks!$/,
  );
});
