import { act, screen, userEvent } from '@testing-library/react-native';
import { AppRegion, productionConfig } from '../app_config';
import { preferences } from '../platform/preferences.fake';
import { systemBack } from '../platform/system_back.fake';
import { RegionService } from '../services/region_service';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { openCheckout } from '../testing/open_checkout';
import { press } from '../testing/press';
import { settle } from '../testing/settle';

afterEach(() => {
  endLifetime('app');
  endLifetime('customer');
  preferences.reset();
});

const isConfirmed = () => screen.queryByText(/^Your order is due to arrive/) !== null;

const emma = 'emma.harding@example.com';
const nora = 'nora.fielding@example.com';

/** Orders `item` as one of two customers: `emma` is a member with many subscriptions, `nora` has no subscriptions. */
async function buy(
  item: string,
  emailAddress: string,
  responses: Record<string, ResponseOrHandler> = {},
) {
  const shop = await openCheckout(emailAddress, responses, { [item]: 6 });
  await press(/^Buy now/);
  await settle();
  const customer = shop.shop.shop.customerByEmail(emailAddress)!;
  const previous = customer.subscriptions.length;
  /** Counts the offers that the customer has accepted. */
  const countAccepted = () =>
    customer.subscriptions.length -
    previous +
    Number(customer.monthlyPayment?.paymentAmount === 60);
  return { ...shop, countAccepted };
}

const decline = 'No thanks, not this time';
const offers = [
  {
    offer: 'the next vintages',
    item: 'wine-reservable',
    offerText: /What if you never missed out on/,
    accept: 'Count me in',
    thanks: 'Thank you Nora. Smart move!',
    loadRequest: 'GET customer/subscriptions',
    acceptRequest: 'POST customer/subscriptions',
  },
  {
    offer: 'a club',
    item: '12-bottle-brasko',
    offerText: /Fancy getting first taste of future brasko/,
    accept: 'Count me in',
    thanks: 'Thank you Nora, smart move!',
    loadRequest: 'GET subscriptions/BRASKO/code',
    acceptRequest: 'POST customer/subscriptions',
  },
  {
    offer: 'Wine Cellaro',
    item: 'wine-allergens',
    offerText: /but not shopping online/,
    accept: 'Sign up',
    thanks: /welcome to effortless wine/,
    loadRequest: 'GET customer/addresses',
    acceptRequest: 'POST customer/subscriptions',
  },
  {
    offer: 'higher savings',
    item: 'wine-competitors',
    offerText: /bumping up your monthly Sorvin payment to £60/,
    accept: "Let's do it",
    thanks: /updated your monthly contribution to £60/,
    loadRequest: 'GET account/sorvin/details',
    acceptRequest: 'POST account/sorvin/payments/increase.json',
  },
];

describe.each(offers)('an offer after an order: $offer', (offer) => {
  const { accept, item, loadRequest, acceptRequest, thanks, offerText } = offer;
  const isPaymentOffer = acceptRequest.includes('payments');
  const buyer = isPaymentOffer ? emma : nora;

  test.each([
    ['declined without a connection', () => press(decline)],
    ['closed by going back', () => act(() => void systemBack.press())],
  ])('opens the order confirmation when the offer is %s', async (_, leave) => {
    const { responses, calls, countAccepted } = await buy(item, buyer);
    expect(screen.getByText(offerText)).toBeOnTheScreen();
    expect(isConfirmed()).toBe(false);
    for (const call of calls) responses[call.split('?')[0]!] = noResponse;
    await leave();
    await settle();
    expect([isConfirmed(), countAccepted()]).toEqual([true, 0]);
    await act(() => void systemBack.press());
    await settle();
    expect(screen.getByText('Some page')).toBeOnTheScreen();
  });

  test.each<[string, ResponseOrHandler]>([
    ['fails to load', noResponse],
    ['does not load in time', () => new Promise(() => {})],
  ])('skips the offer if its data %s', async (_, response) => {
    const { reports } = await buy(item, buyer, { [loadRequest]: response });
    await settle(5_000);
    await settle();
    expect([isConfirmed(), screen.queryByText(offerText), reports]).toEqual([true, null, []]);
  });

  test('accepts the offer only once on a double tap, even if the response is lost', async () => {
    const { control, countAccepted } = await buy(item, buyer);
    const [method, path] = acceptRequest.split(' ');
    await control('fault', { method, path, fault: 'lost' });
    const button = screen.getByRole('button', { name: accept });
    await userEvent.press(button);
    await userEvent.press(button);
    await settle(5_000);
    await settle();
    expect(screen.getByText(thanks)).toBeOnTheScreen();
    expect([isConfirmed(), countAccepted()]).toEqual([true, 1]);
  });

  test('keeps the offer open until the result of accepting it is known', async () => {
    const { holdResponses } = await buy(item, buyer);
    const release = holdResponses(acceptRequest);
    await press(accept);
    await act(() => void systemBack.press());
    expect(screen.getByRole('button', { name: decline })).toBeDisabled();
    expect(isConfirmed()).toBe(false);
    await act(() => void release(0));
    await settle(5_000);
    expect(screen.getByText(thanks)).toBeOnTheScreen();
  });

  test('lets the customer decline the offer after a failed attempt to accept it', async () => {
    const { control, countAccepted } = await buy(item, buyer);
    const [method, path] = acceptRequest.split(' ');
    await control('fault', { method, path, fault: 'status', value: 500, message: 'Not today.' });
    await press(accept);
    await settle();
    expect(screen.getByText(offerText)).toBeOnTheScreen();
    expect(screen.queryByText(/unable to sign you up/) === null).toBe(isPaymentOffer);
    await press(decline);
    expect([isConfirmed(), countAccepted()]).toEqual([true, 0]);
  });
});

test('reserves twelve bottles of a wine that can only be reserved by the dozen', async () => {
  const { shop } = await buy('teresa-lamarosa-casa-do-milho-old-vines-loureiro-2022', nora);
  await press('Count me in');
  await settle();
  expect(shop.shop.customerByEmail(nora)!.subscriptions.at(-1)).toMatchObject({ quantity: 12 });
});

test.each(['12-bottle-brasko', 'wine-allergens', 'wine-liked'])(
  'shows no offer if there is none, or the customer already has the subscription, after an order with %s',
  async (item) => {
    await buy(item, emma);
    expect([isConfirmed(), screen.queryByRole('button', { name: decline })]).toEqual([true, null]);
  },
);

test('requires customers in the USA to agree to the terms of a club before they join it', async () => {
  const { shop } = await openCheckout(nora, {}, { 'case-reds': 1 });
  RegionService.create(() => ({ ...productionConfig, region: AppRegion.usa }));
  await press(/^Buy now/);
  await settle();
  const subscriptions = () => shop.shop.customerByEmail(nora)!.subscriptions.length;
  const previous = subscriptions();
  expect(screen.getByText(/\$115-\$125 .* at www\.\S+\w\.$/)).toBeOnTheScreen();
  await press('Count me in');
  expect(subscriptions()).toBe(previous);
  await userEvent.press(screen.getByRole('checkbox', { name: /^I agree to sign up/ }));
  await press('Count me in');
  expect(subscriptions()).toBe(previous + 1);
});
