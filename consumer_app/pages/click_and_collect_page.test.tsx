import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { CheckoutBloc } from '../blocs/checkout_bloc';
import { CheckoutEventFetch, CheckoutEventUpdate } from '../blocs/events/bloc_checkout_event';
import { deploymentSettings } from '../deployment_settings';
import { geocoder } from '../platform/geocoder.fake';
import type { Position } from '../platform/geocoder';
import { operatingSystem } from '../platform/operating_system.fake';
import { checkoutRoutes } from '../routes/checkout_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const home = { id: 1, line1: '1 Home Street', defaultShipping: true };
const work = { id: 2, line1: '2 Work Street' };
const collectedAt = { id: 3, line1: '3 Corner Shop', holdLocationCarrier: 'Red Van' };
const store = (companyName: string, distanceMiles: number, latitude?: number) => ({
  id: distanceMiles,
  companyName,
  distanceMiles,
  ...(latitude !== undefined && { latitude, longitude: 0 }),
});
const holdLocations = [
  store('Unmeasured', 1),
  store('South', 3, 50),
  store('North', 2, 54),
  store('Middle', 4, 52),
];
const south: Position = { latitude: 49, longitude: 0 };
const north: Position = { latitude: 55, longitude: 0 };

beforeEach(() => {
  operatingSystem.name = 'ios';
});
afterEach(() => {
  operatingSystem.reset();
  geocoder.reset();
  deploymentSettings.androidMapKey = '';
});

async function openStores(
  findPositions = geocoder.findPositions,
  shippingAddressId = 1,
  preorderAddressId = 1,
) {
  geocoder.findPositions = findPositions;
  const { calls, reports, responses } = await localShop({
    'GET cart/checkoutdetails': {
      data: { addresses: [home, work, collectedAt], cart: { shippingAddressId } },
    },
    'GET checkout/hold-locations': { data: { holdLocations } },
  });
  const bloc = new CheckoutBloc({ ordered: () => {}, notOrdered: () => {} });
  bloc.emitEvent(new CheckoutEventFetch());
  await settle();
  bloc.emitEvent(new CheckoutEventUpdate({ preorderShippingAddressId: preorderAddressId }));
  await render(
    <SafeAreaProvider>
      <AppNavigation first={somePage} />
    </SafeAreaProvider>,
  );
  await settle();
  let isConfirmed: boolean | undefined;
  const open = () =>
    act(async () => {
      void rootNavigator
        .push(checkoutRoutes.clickAndCollect, { bloc })
        .then((result) => (isConfirmed = result));
    });
  await open();
  await settle();
  return { calls, isConfirmed: () => isConfirmed, open, reports, responses };
}

test('opens no password prompt if the customer closes the page before the stores have loaded', async () => {
  const { open, reports, responses } = await openStores();
  await act(() => rootNavigator.pop());
  responses['GET checkout/hold-locations'] = { status: 401 };
  await open();
  await act(() => rootNavigator.pop());
  await settle(5000);
  expect(reports).toEqual([]);
});

const names = /^(Unmeasured|South|North|Middle)$/;
const stores = () => screen.queryAllByText(names).map(({ props }) => props.children);
const link = (name: string) => screen.queryByRole('link', { name });
const confirmButton = () => screen.getByRole('button', { name: 'Deliver to this location' });
const press = async (element: Parameters<typeof userEvent.press>[0]) => {
  await userEvent.press(element);
  await settle();
};

test.each([
  [
    'shows the nearest store first, for an address in the south',
    () => [south],
    ['South', 'Middle', 'North', 'Unmeasured'],
    true,
  ],
  [
    'shows the nearest store first, for an address in the north',
    () => [north],
    ['North', 'Middle', 'South', 'Unmeasured'],
    true,
  ],
  [
    'keeps the order of the response, and offers no map, if the address is not found',
    () => [],
    ['Unmeasured', 'North', 'South', 'Middle'],
    false,
  ],
  [
    'keeps the order of the response, and offers no map, if the geocoder does not respond',
    () => new Promise<Position[]>(() => {}),
    ['Unmeasured', 'North', 'South', 'Middle'],
    false,
  ],
])('%s', async (_, findPositions, order, hasMap) => {
  await openStores(findPositions);
  await settle(5_000);
  expect(stores()).toEqual(order);
  expect(link('Map view') !== null).toBe(hasMap);
});

test.each([
  ['the delivery address', 1, 2, 1],
  ['the address for pre-orders if the order goes to a store', 3, 2, 2],
  ['the first address if everything goes to a store', 3, 3, 1],
])('searches for stores near %s', async (_, shippingId, preorderId, nearId) => {
  const { calls } = await openStores(() => [south], shippingId, preorderId);
  await press(screen.getByRole('radio', { name: /South/ }));
  await press(confirmButton());
  const addressIds = calls.flatMap(
    (call) => /(?:shipping|recipient)AddressId=(\d+)/.exec(call)?.[1] ?? [],
  );
  expect(addressIds).toEqual([`${nearId}`, `${nearId}`]);
});

test('clears the selected store when the customer opens the map, and lets them select another store there', async () => {
  const { isConfirmed } = await openStores(() => [south]);
  await press(screen.getByRole('radio', { name: /North/ }));
  expect(confirmButton()).toBeEnabled();
  await press(link('Map view')!);
  expect(confirmButton()).toBeDisabled();
  expect(screen.queryByRole('button', { name: /^Unmeasured/ })).toBeNull();
  await press(screen.getByRole('button', { name: /^Middle/ }));
  await press(confirmButton());
  expect(isConfirmed()).toBe(true);
});

test.each([
  [undefined, false],
  ['', false],
  ['key', true],
])('offers the map on Android only with an API key: "%s"', async (key, hasMap) => {
  operatingSystem.name = 'android';
  deploymentSettings.androidMapKey = key;
  const { isConfirmed } = await openStores(() => [south]);
  expect(link('Map view') !== null).toBe(hasMap);
  await press(screen.getByRole('button', { name: 'Close' }));
  expect(isConfirmed()).toBe(false);
});
