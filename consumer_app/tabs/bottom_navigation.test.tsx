import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../blocs/events/bloc_bottom_navigation_event';
import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import type { HeapEvent } from '../blocs/events/bloc_heap_event';
import { Product } from '../model/product/product';
import { quickActions } from '../platform/quick_actions.fake';
import { offerQuickActions } from '../offer_quick_actions';
import { coreRoutes } from '../routes/core_routes';
import { goToTab } from '../services/links/open_page';
import { PageTimerService } from '../services/page_timer_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import type { Closable } from '../shared/navigation/page_route';
import { ProviderContainer, ProviderScope, override } from '../shared/provider_container';
import { endLifetime } from '../shared/singletons';
import { TabItem } from '../shared/navigation/tab_helper';
import { tabNavigators } from './tab_navigator';
import { emptyShop, scriptedBackEnd } from '../testing/back_end';
import { press } from '../testing/press';
import { startSession } from '../testing/session';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { tapAt } from '../testing/tap_at';
import { pageTimerServiceProvider } from '../top_level_providers';
import { AddToBasketButtonType } from '../widgets/add_to_basket/add_to_basket_button';
import { ProductButton } from '../widgets/add_to_basket/product_button';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { ConfirmationType } from '../widgets/ui_library/buttons/button_enums';
import { snackBarQueue } from '../widgets/ui_library/messages/snack_bar_queue';

const winePage = pageRoute('result', async () => ({ close }: Closable<string>) => (
  <Text onPress={() => close('seen')}>A wine</Text>
));
const search = tabNavigators[TabItem.search];
const tab = (name: string) => screen.getByRole('tab', { name });
const basketPage = () =>
  screen.queryByText(/^Your basket is empty/, { includeHiddenElements: true });

async function startTabs() {
  const backEnd = scriptedBackEnd(emptyShop);
  await startSession(backEnd.session, 'token');
  const timer = override(pageTimerServiceProvider, () => new PageTimerService());
  await render(
    <ProviderScope container={new ProviderContainer([timer])}>
      <AppNavigation first={somePage} />
    </ProviderScope>,
  );
  await settle(100);
  await act(() => rootNavigator.resetTo(coreRoutes.shell, {}));
  await settle(100);
  return backEnd;
}

afterEach(() => endLifetime('app'));

test('mounts the other tabs some seconds after the first one, or earlier if they are selected', async () => {
  await startTabs();
  expect(basketPage()).toBeNull();
  await settle(5_000);
  expect(basketPage()).not.toBeNull();
  await screen.unmount();

  await startTabs();
  expect(basketPage()).toBeNull();
  await userEvent.press(tab('Basket'));
  await settle(500);
  expect(basketPage()).not.toBeNull();
});

test('accepts both taps of a double tap on the tab bar, although the first one opens another tab', async () => {
  await startTabs();
  tapAt(100, 700);
  await userEvent.press(tab('Search'));
  expect(tapAt(100, 700)).toBe(false);
});

test('opens a page once if it is pushed twice to a tab that is not mounted yet', async () => {
  await startTabs();
  const results = Promise.all([search.push(winePage, {}), search.push(winePage, {})]);
  await userEvent.press(tab('Search'));
  await settle();
  await userEvent.press(screen.getByText('A wine'));
  await settle();
  expect(await results).toEqual(['seen', 'seen']);
  expect(screen.queryByText('A wine')).toBeNull();
});

test('resolves `push` to undefined if the session ends before the page has opened in its tab', async () => {
  await startTabs();
  const result = search.push(winePage, {});
  await act(() => rootNavigator.resetTo(somePage, {}));
  await settle();
  expect(await result).toBeUndefined();
});

test('keeps a page on top of the tabs open when an event selects another tab', async () => {
  await startTabs();
  await act(() => {
    void rootNavigator.push(winePage, {});
    BottomNavigationBloc.instance().emitEvent(new BottomNavigationEventNavigate(['/basket']));
  });
  await settle();
  await userEvent.press(screen.getByText('A wine'));
  await settle();
  expect(tab('Basket')).toBeSelected();
  expect(screen.getByText(/^Your basket is empty/)).toBeOnTheScreen();
});

test.each([
  ['has selected another tab', () => userEvent.press(tab('Home'))],
  ['has opened a page on top of the tabs', () => act(() => void rootNavigator.push(winePage, {}))],
])(
  'opens the basket from the snack bar of an added wine after the customer %s',
  async (_, leave) => {
    const { responses } = await startTabs();
    responses['POST cart/add'] = {};
    const buyPage = pageRoute('buy', async () => () => (
      <ProductButton
        product={new Product({ id: 101, name: 'Rioja', stockLevel: 3 })}
        buttonType={AddToBasketButtonType.large}
        confirmationType={ConfirmationType.snackBar}
        path="wine"
      />
    ));
    await userEvent.press(tab('Search'));
    await act(() => void search.push(buyPage, {}));
    await settle();
    await press('Add to basket');
    await leave();
    await settle();
    await act(() => snackBarQueue.current()!.action!.onPress());
    await settle();
    expect(screen.getByText(/^Your basket is empty/)).toBeOnTheScreen();
  },
);

test.each<[string, (path: string) => void]>([
  ['a shortcut on the home screen', (path) => quickActions.use(path)],
  ['a button on a page that covers the tabs', goToTab],
])('shows the tab selected by %s, and closes the pages on top of it', async (_, selectTab) => {
  await startTabs();
  const stopOffering = offerQuickActions();
  await userEvent.press(tab('Basket'));
  await settle();
  await act(() => void tabNavigators[TabItem.basket].push(winePage, {}));
  await userEvent.press(tab('Home'));
  await act(() => void rootNavigator.push(winePage, {}));
  await settle();
  expect(screen.getByText('A wine')).toBeOnTheScreen();

  await act(() => selectTab('/basket'));
  await settle();
  stopOffering();
  expect(screen.queryByText('A wine')).toBeNull();
  expect(screen.getByText(/^Your basket is empty/)).toBeOnTheScreen();
});

const trackedPages = (tracked: readonly HeapEvent[]) =>
  tracked.flatMap((event) =>
    event instanceof HeapEventTrack && event.eventName === 'page_interaction'
      ? event.properties?.().page
      : [],
  );

test('opens the tab of the link that launched the app, and tracks that tab', async () => {
  BottomNavigationBloc.instance().emitEvent(new BottomNavigationEventNavigate(['/basket']));
  const { tracked } = await startTabs();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/Basket/);
  expect(basketPage()).not.toBeNull();
  await settle(10_000);
  expect(trackedPages(tracked)).toEqual(['basket']);
});

test('tracks each tab that the customer views, also after the tabs were mounted again', async () => {
  for (let start = 0; start < 2; start++) {
    const { tracked } = await startTabs();
    await settle(10_000);
    await userEvent.press(tab('Basket'));
    await settle(10_000);
    expect(trackedPages(tracked)).toEqual(['home', 'basket']);
    await screen.unmount();
  }
});
