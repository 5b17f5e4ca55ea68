import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AssortmentType } from '../model/product/assortment_type';
import { reservationRoutes } from '../routes/reservation_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { ProviderScope, override } from '../shared/provider_container';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { customerProvider } from '../top_level_providers';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

async function visit(
  emailAddress: string,
  open: () => void,
  responses: Record<string, ResponseOrHandler> = {},
) {
  const shop = await localShop(responses, { emailAddress });
  await render(
    <ProviderScope overrides={[override(customerProvider, () => shop.session.customer)]}>
      <SafeAreaProvider>
        <AppNavigation first={somePage} />
      </SafeAreaProvider>
    </ProviderScope>,
  );
  await act(open);
  await settle(2000);
  return shop;
}

const emma = 'emma.harding@example.com';
const priya = 'priya.nair@example.com';

const openClubs = () =>
  void rootNavigator.push(reservationRoutes.stelvoProducts, {
    title: 'Wine Clubs',
    assortmentType: AssortmentType.SVOCases,
  });

test('shows an error instead of an empty list if the clubs do not load, and reloads them after a tap on the error', async () => {
  const { responses } = await visit(emma, openClubs, { 'GET wines/assortment': noResponse });
  expect(screen.queryByText('No results')).toBeNull();
  delete responses['GET wines/assortment'];
  await userEvent.press(screen.getByRole('button', { name: /tap to refresh/ }));
  await settle();
  await userEvent.press(screen.getByRole('button', { name: 'The Fenward Case' }));
  await settle(2000);
  expect(screen.getByRole('button', { name: 'Reserve 4 cases per year' })).toBeEnabled();
});

test('shows no clubs to customers who are not members', async () => {
  await visit(priya, openClubs);
  expect(screen.getByText('No results')).toBeOnTheScreen();
});

const membersWine = 'pieter-rooiklipper-ystervark-single-block-chenin-blanc-2022';

test.each<[string, string, string, string[]]>([
  ['a club with one case a year', 'tirrell-club-case', emma, ['Reserve one case per year']],
  [
    'a club without terms',
    'lowick-club-case',
    emma,
    ['Product could not be retrieved, tap to refresh'],
  ],
  ['a club that the customer has joined', '12-bottle-brasko', emma, []],
  ['a wine that can be reserved', 'wine-reservable', emma, ['Reserve']],
  [
    'a wine for members only, for a customer who is not a member',
    membersWine,
    priya,
    ['Sorvin exclusive'],
  ],
  ["a wine that can't be reserved", 'wine-liked', emma, []],
])(
  'shows a "Reserve" button only for a product that the customer can reserve: %s',
  async (_, productUrl, emailAddress, buttons) => {
    await visit(
      emailAddress,
      () => void rootNavigator.push(reservationRoutes.stelvoProduct, { productUrl, eventPath: '' }),
    );
    expect(screen.queryAllByRole('button', { name: /^Reserve|^Sorvin|^Product/ })).toHaveLength(
      buttons.length,
    );
    for (const name of buttons) expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  },
);
