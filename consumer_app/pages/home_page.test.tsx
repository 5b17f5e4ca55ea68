import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { WebPromoService } from '../services/web_promo_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { endLifetime } from '../shared/singletons';
import { emptyShop, scriptedBackEnd } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { swipeRow } from '../testing/swipe_row';
import { somePage } from '../testing/some_page';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { showRatingSheet } from '../widgets/rating/rating_sheet';
import { HomePage } from './home_page';

const promotions = 'GET content/assortment?contentPath=app-web-promos-v2.html';
const recommendations = /^GET products\/recommendations/;

async function renderHome() {
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('home', async () => HomePage)} />
    </SafeAreaProvider>,
  );
  await settle();
}

async function showHome() {
  const { calls, tracked } = scriptedBackEnd(emptyShop);
  await renderHome();
  /** Counts the requests that were sent since the previous call of this function. */
  const requests = () => {
    const recent = calls.splice(0);
    return {
      promotions: recent.filter((call) => call === promotions).length,
      recommendations: recent.filter((call) => recommendations.test(call)).length,
    };
  };
  return { requests, tracked };
}

afterEach(() => endLifetime('customer'));

test('reloads the promotions, but not the shelves, when the device is rotated', async () => {
  const { requests } = await showHome();
  expect(requests()).toEqual({ promotions: 1, recommendations: 1 });
  const { height, width, ...rest } = Dimensions.get('window');
  const resizeWindow = async (window: { height: number; width: number }) => {
    await act(async () => Dimensions.set({ window: { ...rest, ...window } }));
    await settle();
  };
  await resizeWindow({ height: width, width: height });
  expect(requests()).toEqual({ promotions: 1, recommendations: 0 });
  await resizeWindow({ height, width });
  expect(requests()).toEqual({ promotions: 1, recommendations: 0 });
});

test('reloads the promotions and the shelves after a tap on the error', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(WebPromoService.instance(), 'fetchWebPromoList').mockRejectedValueOnce(new Error());
  const { requests, tracked } = await showHome();
  requests();
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(requests()).toEqual({ promotions: 1, recommendations: 1 });
  expect(tracked).toContainEqual(
    expect.objectContaining({ eventName: 'home_page_manual_refresh' }),
  );
  expect(screen.queryByText(/tap to refresh/)).toBeNull();
});

const shelfHeading = () => screen.queryByText('Would you buy these again?');

test.each([
  [
    'returns to the home tab',
    async () => {
      await act(() => void rootNavigator.push(somePage, {}));
      await settle();
      await act(() => void rootNavigator.pop());
    },
  ],
  ['refreshes the home tab', () => userEvent.press(screen.getByText(/tap to refresh/))],
])(
  'shows unrated wines only after the customer %s, if they load later than the other shelves',
  async (_, showAgain) => {
    jest.spyOn(console, 'error').mockImplementation();
    jest.spyOn(WebPromoService.instance(), 'fetchWebPromoList').mockRejectedValueOnce(new Error());
    const { holdResponses } = await localShop();
    const release = holdResponses('GET customer/wines/ratings');
    await renderHome();
    expect(screen.getByText("Wines you'll love")).toBeOnTheScreen();
    await act(async () => void release(0));
    await settle();
    expect(shelfHeading()).toBeNull();

    await showAgain();
    await settle();
    expect(shelfHeading()).toBeOnTheScreen();
  },
);

test('hides the shelf of unrated wines if a retry after an error finds none', async () => {
  const { responses } = await localShop({ 'GET customer/wines/ratings': { status: 500 } });
  await renderHome();
  responses['GET customer/wines/ratings'] = { status: 404 };
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(screen.queryByText(/tap to refresh/)).toBeNull();
  expect(shelfHeading()).toBeNull();
});

test('keeps the scroll position of the unrated wines when they reload', async () => {
  const { calls } = await localShop();
  await renderHome();
  const skipButtons = () => screen.getAllByRole('button', { name: /^Skip rating/ });
  const visibleWines = () => skipButtons().map((button) => button.props.accessibilityLabel);
  const before = visibleWines();
  await swipeRow(skipButtons()[0]!, 10);
  const lastWines = visibleWines();
  expect(lastWines).not.toEqual(before);

  calls.length = 0;
  await userEvent.press(screen.getAllByRole('button', { name: /^Yes, / }).at(-1)!);
  await settle(2_000);
  await userEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  await settle();
  expect(calls.filter((call) => call.startsWith('GET customer/wines/ratings'))).toHaveLength(1);
  expect(visibleWines()).toEqual(lastWines);
});

test('removes a wine from the shelf of unrated wines once the customer has rated or skipped it', async () => {
  const { holdResponses, shop } = await localShop();
  await renderHome();
  const press = async (name: string | RegExp) => {
    await userEvent.press(screen.getAllByRole('button', { name })[0]!);
    await settle(2_000);
    await settle();
  };
  const skipButtons = () => screen.getAllByRole('button', { name: /^Skip rating/ });
  const [liked, ratedElsewhere, skipped] = skipButtons().map(
    (button) => button.props.accessibilityLabel,
  );
  await press(/^Yes, /);
  await press('Save my review');
  await press('Do it');
  await press('Got it, thanks');
  const itemOf = (skip: string) =>
    shop.shop.catalogue.items.find(({ name }) => `Skip rating ${name}` === skip)!;
  const { basket } = shop.shop.customerByEmail(demoCustomer.email)!;
  expect(basket.lines).toContainEqual(expect.objectContaining({ productId: itemOf(liked).id }));

  const { urlString } = itemOf(ratedElsewhere);
  await act(() => showRatingSheet({ productUrl: urlString, wouldBuyAgain: false }));
  await settle();
  await press('Save my review');
  await press('The bottle was faulty');
  await press('Got it, thanks');

  holdResponses('GET customer/wines/ratings');
  await press(skipped);
  await press('Skip');
  const remainingWines = skipButtons().map((button) => button.props.accessibilityLabel);
  for (const name of [liked, ratedElsewhere, skipped]) expect(remainingWines).not.toContain(name);
});
