import { act, render, screen, userEvent } from '@testing-library/react-native';
import { seedDeals } from '../../local_backend/shop/seed/deals';
import type { DealName } from '../../local_backend/shop/seed/deals';
import { linkedRoutes } from '../routes/linked_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

/** Removes the price and the number of bids from a response with a deal. */
const withoutFigures = (body: string) =>
  body.replace(/"(salePrice|numberSold|numberLeft|dealOutstanding)":/g, '"$1Unknown":');

async function openDeal(
  latest: DealName | 'none',
  endsIn?: number,
  changeBody = (body: string) => body,
) {
  const shop = await localShop();
  shop.responses['GET pitch/latest'] = async (request) => {
    const { body, status } = await shop.ownResponse(request);
    return { status, body: changeBody(body) };
  };
  await shop.control('deal', { latest, endsIn });
  await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
  await settle();
  await act(() => void rootNavigator.push(linkedRoutes.marketplace, {}));
  await settle(3000);
  return shop;
}

const statusTexts =
  /^This deal|^The deal|^Marketplace closed|^Bid$|bid has been|Place another|bidders saved|at present/;

const visibleTexts = () =>
  screen.queryAllByText(statusTexts).map(({ props: { children } }) => [children].flat().join(''));

const countdowns = () => screen.queryAllByRole('timer').map((timer) => timer.props['aria-label']);

test.each<[DealName | 'none', texts: string[], timers: number]>([
  ['none', ['There is no group deal at present, tap to look again'], 0],
  ['toCome', ['This deal will start on:', 'This deal needs 97 to activate!', 'Bid'], 0],
  ['belowMinimum', ['This deal needs 11 to activate!', 'Bid'], 1],
  ['aboveMinimum', ['The deal is on, 79 left!', 'Bid'], 1],
  ['alreadyBidOn', ['The deal is on, 16 left!', 'Bid received! Place another?'], 1],
  [
    'succeeded',
    [
      'Marketplace closed.',
      'This deal was a success!',
      '231 bidders saved 44% with a final selling price of £88.00',
    ],
    0,
  ],
  [
    'failed',
    [
      'Marketplace closed.',
      "The deal didn't reach its target.",
      'The deal ended 13 bidders short of its target of 50',
    ],
    0,
  ],
])('shows the status of a deal: %s', async (latest, texts, timers) => {
  await openDeal(latest);
  expect(visibleTexts()).toEqual(texts);
  expect(countdowns()).toHaveLength(timers);
});

test.each<[DealName, texts: string[]]>([
  ['belowMinimum', []],
  ['succeeded', ['Marketplace closed.', 'This deal was a success!']],
])(
  'hides figures that the response lacks, and offers no bid if the price is missing: %s',
  async (latest, texts) => {
    await openDeal(latest, undefined, withoutFigures);
    expect(visibleTexts()).toEqual(texts);
    expect(screen.queryByText(/undefined|NaN/)).toBeNull();
  },
);

test('stops the countdown at zero, and then reloads the deal once', async () => {
  const { calls } = await openDeal('aboveMinimum', 70_000);
  expect(countdowns()).toEqual(['Time left: 0 Days, 0 Hours, 1 Mins']);
  await settle(10_000);
  expect(countdowns()).toEqual(['Time left: 0 Days, 0 Hours, 0 Mins']);
  const dealRequest = `GET pitch/${seedDeals.aboveMinimum.id}`;
  expect(calls).not.toContain(dealRequest);
  await settle(100_000);
  expect(calls.filter((call) => call === dealRequest)).toHaveLength(1);
  expect(visibleTexts()[1]).toBe('This deal was a success!');
});

test.each([
  ['is lost', false],
  ['was cached before the end', true],
])(
  'shows that a deal has ended, even if the first response after its end %s',
  async (_, isCached) => {
    const { responses, calls, ownResponse, reports } = await openDeal('aboveMinimum', 20_000);
    const dealRequest = `GET pitch/${seedDeals.aboveMinimum.id}`;
    responses[dealRequest] = async (request) => {
      if (!isCached) return noResponse();
      const response = await ownResponse(request);
      const { responseData, ...envelope } = JSON.parse(response.body);
      const { pitch } = responseData;
      Object.assign(pitch, { nowDate: pitch.endDate - 20, statusCode: 'A' });
      return { ...response, body: JSON.stringify({ ...envelope, responseData }) };
    };
    await settle(40_000);
    expect(visibleTexts()).toContain('Bid');
    delete responses[dealRequest];
    await settle(10_000);
    expect(visibleTexts()[0]).toBe('Marketplace closed.');
    expect(calls.filter((call) => call === dealRequest).length).toBeLessThan(5);
    expect(reports).toEqual([]);
  },
);

test('sends a bid that the customer has confirmed, and shows it on the page of the deal', async () => {
  const { shop } = await openDeal('onePerCustomer');
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'Bid' }));
  await settle();
  expect(screen.getByText('Please confirm your bid of £31.00')).toBeVisible();
  const confirm = screen.getByRole('button', { name: 'Confirm bid' });
  await user.press(confirm);
  await settle();
  expect(screen.getByRole('button', { name: 'Your bid has been received!' })).toBeDisabled();
  expect(screen.getByText('You have bid on this')).toBeOnTheScreen();
  expect(shop.shop.customers[0]!.bids[0]).toMatchObject({ pitchId: seedDeals.onePerCustomer.id });
});
