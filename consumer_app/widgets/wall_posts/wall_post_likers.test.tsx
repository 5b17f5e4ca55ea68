import { act, render, screen, userEvent } from '@testing-library/react-native';
import { WallPost } from '../../model/wall_posts/wall_post';
import { pageRoute } from '../../shared/navigation/page_route';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { showWallPostLikers } from './wall_post_likers';

afterEach(() => endLifetime('app'));

test('reloads the likers of a post after a tap on the error, and shows their sheet again when a profile is closed', async () => {
  const { responses, shop } = await localShop();
  const { id } = shop.shop.walls.all.find(({ likedBy }) => likedBy.size === 300)!;
  responses[`GET wall/${id}/likes`] = noResponse;
  await render(<AppNavigation first={pageRoute('wall', async () => () => null)} />);
  await settle();
  await act(() => showWallPostLikers(new WallPost({ id, likes: 300 }), rootNavigator));
  await settle();
  delete responses[`GET wall/${id}/likes`];
  await userEvent.press(screen.getByText('Something went wrong, tap to refresh.'));
  await settle();
  expect(screen.getAllByRole('link').length).toBeLessThan(40);
  await userEvent.press(screen.getByRole('link', { name: 'Agnes Abernethy' }));
  await settle();
  expect(rootNavigator.topPage()?.name).toBe('public_profile');
  await act(() => void rootNavigator.pop());
  await settle();
  expect(screen.getByText('People who like this post')).toBeOnTheScreen();
});
