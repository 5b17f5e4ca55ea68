import { act, render, screen, userEvent } from '@testing-library/react-native';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPost } from '../../model/wall_posts/wall_post';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { showWallPostMenu } from './wall_post_menu';

afterEach(() => endLifetime('app'));

const own = { posterUrl: 'emma-harding' };
const [spam, user] = ['Report as spam', 'Report this user'];
const [subscribe, unsubscribe] = ['Subscribe to post', 'Unsubscribe from post'];

async function openMenu(post: object, context: object = {}) {
  const { calls } = await localShop();
  await render(<AppNavigation first={pageRoute('wall', async () => () => null)} />);
  await settle();
  const shown = { post: new WallPost({ posterUrl: 'margaret-pell', ...post }), ...context };
  await act(() => showWallPostMenu({ bloc: new WallPostBloc(), ...shown }));
  await settle();
  return { calls, post: shown.post };
}

test.each<[string, object, object, string[]]>([
  ['another customer’s, which can’t be pinned or deleted', {}, {}, [spam, user, subscribe]],
  [
    'pinned, a favourite and without notifications, on the customer’s own wall',
    { canPin: true, delete: true, favourite: true, pinned: true, unsubscribed: true },
    { isOnOwnWall: true },
    [spam, user, 'Unfavourite', subscribe, 'Unpin from top of wall', 'Delete', 'Edit'],
  ],
  [
    'the customer’s own, not pinned and no favourite',
    { ...own, canPin: true, delete: true, favourite: false, unsubscribed: false },
    { isOnOwnWall: true },
    [spam, 'Favourite', unsubscribe, 'Pin to top of wall', 'Delete', 'Edit'],
  ],
  ['that can only be pinned', { canPin: true }, {}, [spam, user, subscribe, 'Pin to top of wall']],
  [
    'the customer’s own reply, which can’t be pinned',
    { ...own, canPin: true, delete: true, unsubscribed: false },
    { parentPost: new WallPost({ id: 1 }) },
    [spam, 'Delete', 'Edit'],
  ],
])('offers only actions that the post allows: %s', async (_, post, context, expected) => {
  await openMenu(post, context);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(expected);
});

test('sends no request for "Favourite" if the post became a favourite while its menu was open', async () => {
  const { calls, post } = await openMenu({ id: 879_900 }, { isOnOwnWall: true });
  post.favourite = true;
  await userEvent.press(screen.getByText('Favourite'));
  await settle();
  expect(screen.queryByText('Favourite')).toBeNull();
  expect(calls).toEqual([]);
});
