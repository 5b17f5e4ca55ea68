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

/** Opens the page for a post that was written in HTML. `saved` is the post at the back end. */
async function openPost() {
  const { holdResponses, shop } = await localShop();
  const saved = shop.shop.walls.all.find(({ comment }) => comment.includes('<a href'))!;
  await render(<AppNavigation first={somePage} />);
  const post = new WallPost({ id: saved.id, comment: saved.comment });
  await act(() => void rootNavigator.push(wallRoutes.editPost, { bloc: new WallPostBloc(), post }));
  await settle();
  return { holdResponses, saved };
}

const write = (text: string) =>
  userEvent.type(screen.getByLabelText('Edit your comment or review...'), text);

test('keeps the URLs of links when the customer edits a post that was written in HTML', async () => {
  const { saved } = await openPost();
  await write(' Thanks!');
  await pressUntilClosed('Done');
  expect(saved.comment).toMatch(
    /our help page \(https:\/\/www\.tavirwines\.example\/help\)\. Thanks!$/,
  );
});

test('stays open if the customer adds to the text while the edit is in flight', async () => {
  const { holdResponses, saved } = await openPost();
  await write(' Thanks!');
  const release = holdResponses('PUT wall/edit_wall_post');
  await userEvent.press(screen.getByRole('button', { name: 'Done' }));
  await write(' Cheers!');
  await act(() => release(0));
  await settle();
  await pressUntilClosed('Done');
  expect(saved.comment).toMatch(/ Thanks! Cheers!$/);
});
