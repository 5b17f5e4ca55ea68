import { act, render, screen, userEvent, within } from '@testing-library/react-native';
import { WallPostEventDeletePost } from '../blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../blocs/wall_post_bloc';
import { WallPost } from '../model/wall_posts/wall_post';
import { peopleRoutes } from '../routes/people_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler, ScriptedResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

const countAbove = (label: string) =>
  Number(within(screen.getByText(label).parent!).getByText(/^\d+$/).props.children);

const tap = async (name: string | RegExp) => {
  await userEvent.setup().press(screen.getByRole('button', { name }));
  await settle(2000);
};

/** The menu of the profile. Posts have a "More" button, too, but with visible text instead of a label. */
const profileMenu = () => screen.queryByLabelText('More');

async function openProfile(urlString: string, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
  await settle();
  await act(() => void rootNavigator.push(peopleRoutes.publicProfile, { urlString }));
  await settle(2000);
  return { ...shop, callsTo: (path: string) => shop.calls.filter((each) => each.includes(path)) };
}

test('reports a customer from their profile, and then offers to unfollow them', async () => {
  const { callsTo, shop } = await openProfile('margaret-pell');
  await userEvent.press(profileMenu()!);
  await settle();
  await tap('Report this user');
  await tap('They only want to sell something');
  await tap('Unfollow');
  expect(screen.getByRole('button', { name: 'Follow Margaret' })).toBeEnabled();
  const followers = shop.shop.customers.filter((each) =>
    each.followed.has('customer/margaret-pell'),
  );
  expect(screen.getByText(String(followers.length))).toBeTruthy();
  expect(shop.shop.reports).toHaveLength(1);
  expect(callsTo('margaret-pell/profile')).toHaveLength(2);
});

test('reloads a profile and its taste wheel after a tap on the error', async () => {
  const [profile, taste] = ['GET customer/emma-harding/profile', 'GET taster/emma-harding/profile'];
  const { responses } = await openProfile('emma-harding', {
    [profile]: noResponse,
    [taste]: noResponse,
  });
  delete responses[profile];
  delete responses[taste];
  await tap(/^A network error has occurred/);
  expect(screen.getByText('Emma Harding (me)')).toBeTruthy();
  expect(screen.getByText("Emma's wine profile")).toBeTruthy();
});

test("hides the follow button on the customer's own profile, and updates the number of people they follow", async () => {
  const { responses, ownResponse } = await openProfile('emma-harding');
  expect(screen.getByText('Emma Harding (me)')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Follow/ })).toBeNull();
  expect(profileMenu()).toBeNull();
  const following = countAbove('Following');

  await act(() => void rootNavigator.push(peopleRoutes.publicProfile, { urlString: 'priya-nair' }));
  await settle(2000);
  // Delay the response, so that the customer returns to their own profile before it arrives.
  responses['GET buddy/follow/customer/priya-nair'] = async (request) => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return (await ownResponse(request)) as ScriptedResponse;
  };
  await tap('Follow Priya');
  await act(() => void rootNavigator.pop());
  await settle(5000);
  expect(countAbove('Following')).toBe(following + 1);
});

test.each(['emma-harding', 'margaret-pell'])(
  "lowers the number of posts on a customer's profile after one of their posts is deleted: %s",
  async (urlString) => {
    const { shop } = await openProfile(urlString);
    const posts = countAbove('Posts');
    const { id } = shop.shop.walls.all.find(
      (post) => post.author === urlString && post.urlString === 'emma-harding',
    )!;
    const post = new WallPost({ id, posterUrl: urlString });
    await act(() => new WallPostBloc().emitEvent(new WallPostEventDeletePost(post)));
    await settle(2000);
    expect(countAbove('Posts')).toBe(posts - 1);
  },
);
