import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { AccountBloc } from '../../blocs/account_bloc';
import { AccountEventFetchBalance } from '../../blocs/events/bloc_account_event';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationEventNetworkError } from '../../blocs/events/bloc_auth_event';
import { ProductDetailEventFetch } from '../../blocs/events/bloc_product_detail_event';
import { RatingEventDislike } from '../../blocs/events/bloc_rating_event';
import { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import { RatingBloc } from '../../blocs/rating_bloc';
import { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { Product } from '../../model/product/product';
import { systemBack } from '../../platform/system_back.fake';
import { HeapService } from '../../services/heap_service';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { press } from '../../testing/press';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../navigation/app_navigation';
import { showRatingSheet } from './rating_sheet';
import type { RatingSheetProps } from './rating_sheet';

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

const save = () => press('Save my review');
const goBack = async () => {
  await act(() => systemBack.press());
  await settle();
};

interface Circumstances {
  emailAddress?: string;
  responses?: Record<string, ResponseOrHandler>;
  /** The fault to simulate when the review is sent. */
  fault?: { fault: string; value?: number };
}

/** Signs a customer in to the local back end, and opens the rating sheet. */
async function startRating(
  sheet: RatingSheetProps,
  { responses, emailAddress = 'emma.harding@example.com', fault }: Circumstances = {},
) {
  const shop = await localShop(responses, { emailAddress });
  const path = `wines/${sheet.productUrl}/review`;
  if (fault) await shop.control('fault', { method: 'POST', path, ...fault });
  await render(<AppNavigation first={somePage} />);
  const onComplete = jest.fn();
  const open = async () => {
    await act(() => showRatingSheet({ onComplete, ...sheet }));
    await settle();
  };
  await open();
  /** Retries the failed request, as the error dialog does. */
  const retry = async () => {
    const [failure] = shop.reports.splice(0) as AuthenticationEventNetworkError[];
    const { bloc, event } = failure!.request;
    await act(() => bloc!.emitEvent(event!));
    await settle(3000);
  };
  const customer = shop.shop.shop.customerByEmail(emailAddress)!;
  return { ...shop, customer, onComplete, open, retry };
}

const buy = /^Add the .* to your basket$/;
const similar = /^Try this similar wine - /;
const follow = /^Follow the winemaker /;
const thanks = /^Your rating will affect the overall rating of this wine, and the winemaker/;

test.each<[string, string, Circumstances, RegExp[]]>([
  ['in stock', 'wine-fine', {}, [buy, similar, follow]],
  ['sold out', 'wine-sold-out-two-alternates', {}, [similar, follow]],
  ['for members only, if the customer is a member', 'wine-sorvin-only', {}, [buy, similar, follow]],
  [
    'for members only, if the customer is not a member',
    'wine-sorvin-only',
    { emailAddress: 'priya.nair@example.com' },
    [similar, follow],
  ],
  ['whose maker the customer follows', 'marisol-vega-garnacha-2023', {}, [buy, similar]],
  ['without a maker', 'wine-without-maker', {}, [buy]],
  [
    'that is sold out, has no similar wine, and whose maker the customer follows',
    'wine-sold-out',
    {},
    [],
  ],
  [
    'whose maker and similar wine do not load',
    'wine-fine',
    {
      responses: {
        'GET winemaker/thibault-marescal': { status: 500 },
        'GET wines/lucien-vaudreval-la-bicyclette-gamay-2024': { status: 404 },
      },
    },
    [buy],
  ],
  [
    'whose maker loads slowly',
    'wine-fine',
    { responses: { 'GET winemaker/thibault-marescal': () => new Promise(() => {}) } },
    [buy, similar],
  ],
  [
    'if the response to the rating is lost',
    'wine-fine',
    { fault: { fault: 'lost' } },
    [buy, follow],
  ],
])(
  'suggests actions after a good rating of a wine %s',
  async (_what, productUrl, circumstances, suggestions) => {
    const { customer, reports } = await startRating(
      { productUrl, wouldBuyAgain: true },
      circumstances,
    );
    await save();
    await settle(4000);
    await settle();
    const rows = screen.queryAllByRole('checkbox');
    expect(rows).toHaveLength(suggestions.length);
    for (const text of suggestions)
      expect(screen.getByRole('checkbox', { name: text })).toBeChecked();
    if (suggestions.length > 0) await press('Skip');
    expect(screen.getByText(thanks)).toBeOnTheScreen();
    expect(customer.reviews).toMatchObject([{ urlString: productUrl, rating: 5 }]);
    expect(reports).toEqual([]);
  },
);

const contact = 'Call us:';

test.each<[string, string, RegExp, { refund?: number; reviews?: number; showsContact?: boolean }]>([
  ['wine-many-prices', 'OTHER', /^You liked .* but found it pricey. So here's a similar/, {}],
  ['wine-without-maker', 'OTHER', thanks, {}],
  ['wine-one-left', 'OTHER', /^You've had a few faulty bottles now/, { showsContact: true }],
  ['wine-liked', 'OTHER', /^You ordered more than one bottle of this wine/, {}],
  ['wine-special-delivery', 'OTHER', /a member of our team will give you a call soon/, {}],
  ['wine-fine', 'FAULTY', /We've refunded £79.00 to your account/, { refund: 79 }],
  ['wine-magnum', 'OTHER', /We've refunded your account/, { refund: 36.99 }],
  ['wine-half-bottle', 'OTHER', /^Oops! .* make sure you are not charged for this wine/, {}],
  ['wine-competitors', 'OTHER', /^We'll make sure we don't send you this wine again/, {}],
  [
    'wine-fine',
    'OTHER',
    /a red cross next to this wine, and similar wines!/,
    { showsContact: true },
  ],
  ['wine-film', '', /^To make sure this doesn't happen again/, { showsContact: true, reviews: 2 }],
])(
  'explains what happens after the customer dislikes %s, with the reason "%s"',
  async (productUrl, reason, text, outcome) => {
    const { refund = 0, reviews = 1, showsContact = false } = outcome;
    const { customer, onComplete } = await startRating({ productUrl, wouldBuyAgain: false });
    const { accountBalance } = customer;
    AccountBloc.instance().emitEvent(new AccountEventFetchBalance());
    await userEvent.type(screen.getByLabelText('Tell us about it'), 'Corked');
    await save();
    if (reason)
      await press(reason === 'FAULTY' ? 'The bottle was faulty' : 'I just didn’t like it');
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.queryAllByText(contact)).toHaveLength(showsContact ? 1 : 0);
    expect(customer.accountBalance).toBeCloseTo(accountBalance + refund);
    expect(AccountBloc.instance().state.latest?.accountBalance).toBe(customer.accountBalance);
    const review = { rating: 1, comment: 'Corked' };
    expect(customer.reviews).toMatchObject(Array.from({ length: reviews }, () => review));

    expect(onComplete).not.toHaveBeenCalled();
    await press('Got it, thanks');
    expect(onComplete.mock.calls).toEqual([[true]]);
  },
);

test.each<[string, Circumstances['fault'], needsRetry: boolean]>([
  ['is refused at the first attempt', { fault: 'status', value: 500 }, true],
  ['is sent after the session has expired', { fault: 'status', value: 401 }, false],
  ['does not reach the back end at the first attempt', { fault: 'drop' }, true],
  ['is handled after the connection was lost', { fault: 'late', value: 8_000 }, false],
  ['gets no response', { fault: 'lost' }, false],
])('saves a review exactly once if the request %s', async (_what, fault, needsRetry) => {
  const sheet = { productUrl: 'wine-fine', wouldBuyAgain: true };
  const { customer, passwordPrompt, retry } = await startRating(sheet, { fault });
  passwordPrompt.signIn = async () => {};
  await userEvent.type(screen.getByLabelText('Tell us about it'), 'Two hours in a decanter');
  await save();
  await settle(11_000);
  if (needsRetry) await retry();
  expect(screen.getByText('We suggest you...')).toBeOnTheScreen();
  expect(customer.reviews).toMatchObject([{ comment: 'Two hours in a decanter' }]);
});

test('sends an edited review after the response to the first version was lost', async () => {
  const { responses, customer, ownResponse } = await startRating({
    productUrl: 'wine-fine',
    wouldBuyAgain: true,
  });
  const send = 'POST wines/wine-fine/review';
  const read = 'GET wines/wine-fine';
  responses[send] = async (request) => {
    await ownResponse(request);
    responses[read] = noResponse;
    return noResponse();
  };
  await userEvent.type(screen.getByLabelText('Tell us about it'), 'Truffle');
  await save();
  await settle(11_000);
  for (const call of [send, read]) delete responses[call];
  await userEvent.type(screen.getByLabelText('Tell us about it'), ' and cassis');
  await save();
  await settle(3_000);
  expect(screen.getByText('We suggest you...')).toBeOnTheScreen();
  expect(customer.opinions.get('wine-fine')?.comment).toBe('Truffle and cassis');
});

test('sends one dislike if two reasons are tapped at the same time', async () => {
  const { calls } = await startRating({ productUrl: 'wine-fine' });
  const bloc = new RatingBloc();
  const product = new Product({ urlString: 'wine-fine' });
  for (const reason of ['FAULTY', 'PRICE']) {
    bloc.emitEvent(new RatingEventDislike(product, reason, []));
  }
  await settle(2000);
  expect(calls.filter((call) => call.includes('/dislike?'))).toHaveLength(1);
});

test('shows an error if sending a dislike fails', async () => {
  const responses = { 'POST wines/wine-fine/dislike': { status: 500, message: 'Not now' } };
  const { reports } = await startRating({ productUrl: 'wine-fine' }, { responses });
  const product = new Product({ urlString: 'wine-fine' });
  new RatingBloc().emitEvent(new RatingEventDislike(product, 'FAULTY', []));
  await settle();
  expect(reports).toMatchObject([{ error: 'Not now' }]);
});

test('keeps a changed review if the rating sheet is closed before the review is saved, but not after "Cancel"', async () => {
  const sheet = { productUrl: 'wine-fine', wouldBuyAgain: true };
  const { customer, holdResponses, onComplete, open, retry } = await startRating(sheet, {
    fault: { fault: 'drop' },
  });
  const comment = () => screen.getByLabelText('Tell us about it');
  await userEvent.type(comment(), 'Truffle');
  await goBack();
  expect(onComplete.mock.calls).toEqual([[false]]);
  await open();
  expect(comment()).toHaveProp('value', 'Truffle');

  await userEvent.press(screen.getByRole('button', { name: 'Save my review' }));
  await goBack();
  await settle(11_000);
  await retry();
  expect(customer.reviews).toMatchObject([{ comment: 'Truffle' }]);
  expect(onComplete).toHaveBeenLastCalledWith(true);

  await open();
  await userEvent.type(comment(), ' and cassis');
  await press('Cancel');
  await open();
  expect(comment()).toHaveProp('value', 'Truffle');

  const release = holdResponses('POST wines/wine-fine/review');
  await userEvent.press(screen.getByRole('button', { name: 'Save my review' }));
  await goBack();
  await open();
  const hearts = () => screen.getByLabelText('How much did you like it?');
  await fireEvent(hearts(), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  await act(() => void release(0));
  await settle(3000);
  await goBack();
  await open();
  expect(hearts()).toHaveAccessibilityValue({ text: '0.5 of 5 hearts' });
});

test('shows the saved answer when the customer reopens a review, not the answer in an earlier draft', async () => {
  const productUrl = 'wine-fine';
  await startRating({ productUrl, wouldBuyAgain: true });
  await userEvent.type(screen.getByLabelText('Tell us about it'), 'Truffle');
  await goBack();
  await act(() => showRatingSheet({ productUrl, wouldBuyAgain: false }));
  await settle();
  await save();
  await goBack();
  await act(() => showRatingSheet({ productUrl }));
  await settle();
  expect(screen.getByRole('radio', { name: 'No' })).toBeChecked();
});

test('saves the edited review if the customer sends it while the first version is in flight', async () => {
  const { customer, open } = await startRating(
    { productUrl: 'wine-fine', wouldBuyAgain: true },
    { fault: { fault: 'late', value: 8_000 } },
  );
  const send = async (text: string) => {
    await userEvent.type(screen.getByLabelText('Tell us about it'), text);
    await userEvent.press(screen.getByRole('button', { name: 'Save my review' }));
  };
  await send('Truffle');
  await goBack();
  await open();
  await send(' and cassis');
  await settle(11_000);
  expect(customer.opinions.get('wine-fine')?.comment).toBe('Truffle and cassis');
});

test('stops adding suggested wines to the basket when the customer signs out', async () => {
  const { calls, holdResponses } = await startRating({
    productUrl: 'wine-fine',
    wouldBuyAgain: true,
  });
  await save();
  const release = holdResponses('POST cart/add');
  await userEvent.press(screen.getByRole('button', { name: 'Do it' }));
  endLifetime('customer');
  await act(() => void release(0));
  await settle(3000);
  expect(calls.filter((call) => call.startsWith('POST cart/add'))).toHaveLength(1);
});

test.each([
  [true, 'Do it', thanks],
  [false, 'The bottle was faulty', /We've refunded £79.00 to your account/],
])(
  'keeps the button usable after the customer cancels the password prompt, and calls `onComplete` after a retry (would buy again: %s, button: %s)',
  async (wouldBuyAgain, choice, expectedText) => {
    const sheet = { productUrl: 'wine-fine', wouldBuyAgain };
    const { control, customer, onComplete, passwordPrompt, session } = await startRating(sheet);
    AccountBloc.instance().emitEvent(new AccountEventFetchBalance());
    await save();
    await control('expire');
    await press(choice);
    expect(AccountBloc.instance().state.latest?.accountBalance).toBe(customer.accountBalance);
    passwordPrompt.signIn = () => session.login('Vineyard7!');
    await press(choice);
    expect(screen.getByText(expectedText)).toBeOnTheScreen();
    await goBack();
    expect(onComplete.mock.calls).toEqual([[true]]);
  },
);

test.each([
  ['the review', 'Save my review'],
  ['the suggestions after a saved review', 'Do it'],
])(
  'opens no login page if the customer cancels the password prompt for %s, and calls `onComplete` after the next sign-in',
  async (_, button) => {
    const reload = new ProductDetailEventFetch('wine-fine');
    const onComplete = jest.fn(() => new ProductDetailBloc().emitEvent(reload));
    const sheet = { productUrl: 'wine-fine', wouldBuyAgain: true, onComplete };
    const { control, reports, session } = await startRating(sheet);
    if (button === 'Do it') await save();
    await control('expire');
    await press(button);
    await goBack();
    await settle(5000);
    expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);

    await session.login('Vineyard7!');
    for (let signIn = 0; signIn < 2; signIn++) {
      AuthenticationBloc.instance().state.publish(
        new AuthenticationState({ isReauthenticated: true }),
      );
    }
    expect(onComplete).toHaveBeenCalledTimes(1);
  },
);

test('tracks a tap on a button that already shows a spinner, but sends no second request', async () => {
  const { calls, holdResponses } = await startRating({
    productUrl: 'wine-fine',
    wouldBuyAgain: true,
  });
  const track = jest.spyOn(HeapService.instance(), 'track');
  const timesTracked = (name: string) => track.mock.calls.filter(([each]) => each === name).length;
  for (const [button, request, eventName] of [
    ['Save my review', 'POST wines/wine-fine/review', 'submit_review'],
    ['Do it', 'POST cart/add?productId=20108&quantity=1', 'confirm_like_suggestions'],
  ] as const) {
    const release = holdResponses(request);
    await userEvent.press(screen.getByRole('button', { name: button }));
    await userEvent.press(screen.getByLabelText('Loading...'));
    expect(timesTracked(eventName)).toBe(2);
    await act(() => void release(0));
    await settle(3000);
    expect(calls.filter((call) => call.startsWith(request))).toHaveLength(1);
  }
});

test('carries out the other suggestions and shows a dialog if the rated wine cannot be added to the basket', async () => {
  const { customer } = await startRating(
    { productUrl: 'wine-fine', wouldBuyAgain: true },
    { responses: { 'POST cart/add?productId=20108&quantity=1': { status: 299 } } },
  );
  await save();
  await press('Do it');
  expect(customer.followed).toContain('winemaker/thibault-marescal');
  expect(customer.basket.lines).toHaveLength(1);
  expect(screen.getByText('Hold up!')).toBeOnTheScreen();
});
