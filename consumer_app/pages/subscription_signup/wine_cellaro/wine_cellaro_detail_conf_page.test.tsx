import { screen, userEvent } from '@testing-library/react-native';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import { openCellaroSignup, openCellaroDetails } from '../../../testing/open_cellaro_signup';
import { settle } from '../../../testing/settle';
import { tapAt } from '../../../testing/tap_at';
import { textOnScreen } from '../../../testing/text_on_screen';

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

const isla = 'isla.moncrieff@example.com';
const priceRequest = 'POST customer/temporary-cart';

const press = async (role: string, name: string | RegExp) => {
  await userEvent.press(screen.getAllByRole(role, { name })[0]!);
  await settle();
};
const chooseAddress = async (name: RegExp) => {
  await press('link', 'Change: Deliver to');
  await press('radio', name);
  await press('button', 'Dismiss');
};
const canJoin = () =>
  screen
    .getAllByRole('button', { name: 'Confirm and sign up' })
    .every(({ props }) => !props['aria-disabled'] && !props.accessibilityState?.disabled);
const shownTotal = () => /Total to pay:?\n(\S+)/i.exec(textOnScreen().join('\n'))?.[1];

test.each([
  // The shop can't send subscriptions to this customer's default address, so another address is preselected.
  [12, 2, /3 Harbour Brae/],
  [15, 2, /21 Ness Bank/],
  [12, 1, /21 Ness Bank/],
])(
  'preselects an address to which the shop can send %i bottles every %i months',
  async (quantity, frequency, address) => {
    const { customer } = await openCellaroSignup(isla, { quantity, frequency });
    expect(screen.getByText(address)).toBeOnTheScreen();
    await press('button', 'Confirm and sign up');
    expect(screen.getByText('Thanks for choosing Wine Cellaro')).toBeOnTheScreen();
    expect(customer.subscriptions).toHaveLength(1);
  },
);

test('shows the price for the selected address, and prevents signing up until the price has loaded', async () => {
  const { responses, holdResponses } = await openCellaroSignup(isla, { quantity: 15 });
  const farPrice = shownTotal();
  const release = holdResponses(priceRequest);
  await chooseAddress(/Marchmont Road/);
  expect([shownTotal(), canJoin()]).toEqual([undefined, false]);
  void release(0);
  await settle();
  const nearPrice = shownTotal();
  expect(Number(farPrice?.slice(1)) - Number(nearPrice?.slice(1))).toBeCloseTo(4.5);
  expect(canJoin()).toBe(true);

  // The app has cached the price for the first address, so no response is needed.
  responses[priceRequest] = noResponse;
  await chooseAddress(/Ness Bank/);
  expect(shownTotal()).toBe(farPrice);
  await chooseAddress(/Lighthouse/);
  expect(screen.getByText(/^We can’t send this subscription there/)).toBeOnTheScreen();
  expect([shownTotal(), canJoin()]).toEqual([undefined, false]);
  delete responses[priceRequest];
  await press('button', /Tap to refresh|went wrong/i);
  expect([shownTotal(), canJoin()]).toEqual([nearPrice, false]);
});

test('ignores the second tap of a double tap on "Dismiss" or "Confirm and sign up"', async () => {
  const { customer } = await openCellaroSignup(isla);
  const tapAll = async (name: string) => {
    for (const button of screen.getAllByRole('button', { name })) await userEvent.press(button);
    await settle(100);
  };
  await press('link', 'Change: Deliver to');
  await userEvent.press(screen.getByRole('button', { name: 'Dismiss' }));
  await settle(300);
  await tapAll('Confirm and sign up');
  expect(customer.subscriptions).toHaveLength(0);

  await settle();
  tapAt(200, 700);
  await tapAll('Confirm and sign up');
  expect(tapAt(200, 700)).toBe(true);
  expect(screen.getByText('Thanks for choosing Wine Cellaro')).toBeOnTheScreen();
  expect(customer.subscriptions).toHaveLength(1);
});

test('signs up only once, with the settings of the first attempt, if the customer retries after a lost response', async () => {
  const { control, customer } = await openCellaroSignup(isla, { quantity: 12 });
  await control('fault', {
    method: 'POST',
    path: 'customer/subscriptions',
    fault: 'late',
    value: 9000,
  });
  await press('button', 'Confirm and sign up');
  await settle(9000);
  await screen.unmount();

  await openCellaroDetails({ quantity: 15 });
  await press('button', 'Confirm and sign up');
  expect(screen.getByText(/^We'll send you 12 bottles/)).toBeOnTheScreen();
  expect(screen.getByText(/3 Harbour Brae/)).toBeOnTheScreen();
  expect(screen.getByText('Your first case is on its way.')).toBeOnTheScreen();
  expect(customer.subscriptions).toHaveLength(1);
});

test.each(['GET subscriptions/WINE_CELLARO/code', 'GET customer/activeCards'])(
  'reloads the sign-up details after a tap on the error (failed request: %s)',
  async (failedRequest) => {
    const { responses } = await openCellaroSignup(isla);
    await screen.unmount();
    responses[failedRequest] = noResponse;
    await openCellaroDetails();
    delete responses[failedRequest];
    await press('button', /went wrong/);
    expect(canJoin()).toBe(true);
  },
);
