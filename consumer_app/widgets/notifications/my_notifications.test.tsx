import { act, render, screen, userEvent } from '@testing-library/react-native';
import { demoCustomer } from '../../../local_backend/shop/seed/customers.ts';
import { urlLauncher } from '../../platform/url_launcher.fake';
import { coreRoutes } from '../../routes/core_routes';
import { livePage, pageIdOf } from '../../shared/navigation/live_pages';
import { navigationRef, rootNavigator } from '../../shared/navigation/page_navigator';
import { ProviderContainer, ProviderScope } from '../../shared/provider_container';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';

const list = 'GET appnotifications/list';
const hidden = { includeHiddenElements: true };

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

async function start() {
  const shop = await localShop();
  await render(
    <ProviderScope container={new ProviderContainer()}>
      <AppNavigation first={coreRoutes.shell} />
    </ProviderScope>,
  );
  await settle(6_000);
  return shop;
}

/** Returns the name of the visible page or sheet, whether it is inside a tab or on top of the tabs. */
const visiblePage = () => livePage(pageIdOf(navigationRef.getCurrentRoute()!))?.name;

const press = async (name: RegExp) => {
  await userEvent.press(screen.getByRole('button', { name }));
  await settle(1_500);
};

test('opens the page of a notification, and closes the list if the notification opens a tab', async () => {
  await start();
  await userEvent.press(screen.getByRole('tab', { name: 'Emma' }));
  await settle();
  const expectedPages: [heading: RegExp, page: string][] = [
    [/^New. Ravi Chandrasekaran follows/, 'public_profile'],
    [/^New. Our vans/, 'sheet'],
    [/^New. Back in stock/, 'product'],
    [/^Your basket/, 'basket'],
    [/^Twelve reds/, 'case'],
    [/^Jeanne Roquebert/, 'winemaker'],
    [/^Bath Corkscrews/, 'group'],
    [/^How refunds work/, 'web'],
    [/^We are looking/, 'sheet'],
    [/^A new group deal/, 'marketplace'],
    [/^Reds for the first/, 'promo'],
    [/^Your details/, 'account_settings'],
    [/^Something that only/, 'sheet'],
    [/^Three wines/, 'profile'],
    [/^New. Marisol Vega has replied/, 'replies'],
  ];
  await press(/^View notifications, 4 new$/);
  const openedPages: [RegExp, string | undefined][] = [];
  for (const [heading] of expectedPages) {
    if (visiblePage() !== 'sheet') await press(/^View notifications/);
    await press(heading);
    openedPages.push([heading, visiblePage()]);
    const isAboveList = rootNavigator.topPage()?.name !== 'shell';
    if (isAboveList) await act(() => void rootNavigator.pop());
    await settle();
  }
  expect(openedPages).toEqual(expectedPages);
  expect(urlLauncher.opened).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'View notifications', ...hidden })).toBeTruthy();
});

test("loads a customer's notifications once at launch, and doesn't show them to the next customer", async () => {
  const { calls, session } = await start();
  expect(calls.filter((call) => call === list)).toHaveLength(1);
  await userEvent.press(screen.getByRole('tab', { name: 'Emma' }));
  await settle();
  expect(screen.getByText('4')).toBeOnTheScreen();

  const customerEmail = 'daniel.okafor@example.com';
  await act(() => {
    void session.login(demoCustomer.password, undefined, undefined, { customerEmail });
  });
  await settle();
  await userEvent.press(screen.getByRole('tab', { name: 'Daniel' }));
  await settle();
  await press(/^View notifications$/);
  expect(screen.getByText(/Come back again soon/)).toBeOnTheScreen();
});
