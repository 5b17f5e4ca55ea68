import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { showRatingSheet } from '../widgets/rating/rating_sheet';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { pageRoute } from '../shared/navigation/page_route';
import { scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settle } from '../testing/settle';
import { ProductDetailPage } from './product_detail_page';

// The rating sheet has its own tests.
jest.mock('../widgets/rating/rating_sheet', () => ({ showRatingSheet: jest.fn() }));

const product = { name: 'Rioja', urlString: 'rioja', productType: 'wine', stockLevel: 3 };

async function openPage(responses: Record<string, ResponseOrHandler>) {
  const backEnd = scriptedBackEnd({
    'GET wines/rioja': { data: { product, customerRating: { wishlist: false } } },
    'GET content/assortment/rioja/whatWeThink': { status: 406 },
    'GET content/assortment/rioja/allergyAdvice': { status: 406 },
    'GET products/recommendations': { data: {} },
    'GET newwall/product/rioja': { data: { wallPosts: [] } },
    ...responses,
  });
  const first = pageRoute('test', async () => () => (
    <ProductDetailPage productUrl="rioja" eventPath="test" />
  ));
  await render(<AppNavigation first={first} />);
  return backEnd;
}

test('shows a wine as added to the wishlist only after the request has succeeded', async () => {
  const { responses, calls } = await openPage({ 'POST wines/rioja/wishlist': { status: 500 } });
  const user = userEvent.setup();
  await user.press(await screen.findByRole('button', { name: 'Add to list' }));
  await user.press(await screen.findByText('Add to wishlist'));
  expect(await screen.findByText('Add to wishlist')).toBeVisible();

  responses['POST wines/rioja/wishlist'] = {};
  await user.press(screen.getByText('Add to wishlist'));
  expect(await screen.findByText('Remove from wishlist')).toBeVisible();
  const change = 'POST wines/rioja/wishlist?addToWishlist=true';
  expect(calls.filter((call) => call.startsWith('POST'))).toEqual([change, change]);
});

test.each([
  [{ numberOfRatings: 8, wouldBuyAgain: 2 }, ['would buy it again']],
  [{ numberOfRatings: 8 }, []],
  [{ numberOfRatings: 0 }, ['Too early\nto tell']],
])(
  'shows whether customers would buy the wine again, or that it is too early to tell: %j',
  async (ratings, expected) => {
    await openPage({ 'GET wines/rioja': { data: { product: { ...product, ...ratings } } } });
    await screen.findByText('Add to list');
    const texts = screen.queryAllByText(/buy it again|Too early/);
    expect(texts.map((text) => text.props.children)).toEqual(expected);
  },
);

test("adds the wine's URL to the analytics events of its page", async () => {
  const { tracked } = await openPage({});
  await settle(10_000);
  const interactions = tracked.flatMap((event) =>
    event instanceof HeapEventTrack && event.eventName?.endsWith('page_interaction')
      ? [[event.eventName, event.properties?.().page_url]]
      : [],
  );
  expect(interactions).toEqual([
    ['first_page_interaction', 'rioja'],
    ['page_interaction', 'rioja'],
  ]);
});

test("doesn't reload the recommendations and the wall after the customer has rated the wine for the first time", async () => {
  const wine = { ...product, wineStyle: 'Big Red', recommendationScore: 0.75, likeThis: 'like' };
  const wineProfile = { RED: { RED_BIG: { CLASSIC: 2, MODERN: 2 } } };
  const { responses, calls } = await openPage({
    'GET wines/rioja': { data: { product: wine } },
    'GET taster/profile': { data: { profile: { wineProfile } } },
  });
  expect(
    await screen.findByText('75% match for you, because you love big reds.'),
  ).toBeOnTheScreen();
  const sectionRequests = () => calls.filter((call) => /newwall|recommendations/.test(call));
  await waitFor(() => expect(sectionRequests()).toHaveLength(2));

  responses['GET wines/rioja'] = {
    data: { product: wine, customerRating: { rating: 5, sliderRating: 4 } },
  };
  await userEvent.press(screen.getByRole('button', { name: 'Rate' }));
  await act(() => jest.mocked(showRatingSheet).mock.lastCall?.[0].onComplete?.(true));
  expect(await screen.findByText(/you would buy this wine again!/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Wine profile match' })).toBeCollapsed();
  for (let section = 0; section < 4; section++) await settle(100);
  expect(sectionRequests()).toHaveLength(2);
});
