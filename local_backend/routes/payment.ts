import { plainText, refused } from '../server/backend_response.ts';
import { formOf, openRoute, route } from '../server/route.ts';
import { renewDefaults } from '../shop/saved_for_orders.ts';
import { card } from '../shop/seed/customer.ts';
import { paymentPage, redirectToEnding } from '../website/payment_pages.ts';

const testCards = ['Visa 4242', 'Mastercard 5454', 'American Express 3782'];

const addCardEndings = {
  cardAdded: 'Add this card',
  cardFailed: 'The card is refused',
  cardFormError: 'The form breaks down',
  cardFailed3ds: 'The bank’s check fails',
  cardWaiting: 'The bank takes its time',
  defaultAddressError: 'There is no billing address',
};
const checkEndings = { cardVerified: 'Yes, it is me', cardNotVerified: 'The check fails' };

const pageAlreadyUsed = refused(400, 'This page has been used already.');

/**
 * Simulates the payment provider's pages. Phones send the forms on these pages without a session, so each form
 * contains a key that identifies the customer.
 */
export const paymentRoutes = [
  route('GET', 'adyen/addCard', ({ query, customer, shop }) => {
    const address = customer.addresses.find(({ id }) => String(id) === query.get('addressId'));
    if (!address) return refused(400, 'There is no such billing address.');
    const key = shop.openPaymentPage(customer, address.id);
    const choices = { name: 'card', values: testCards };
    return paymentPage('A made-up card', 'adyen/addCard', key, choices, addCardEndings);
  }),

  openRoute('POST', 'adyen/addCard', ({ call, shop }) => {
    const form = formOf(call);
    const page = shop.takePaymentPage(form.get('key'));
    if (!page) return pageAlreadyUsed;
    const ending = form.get('ending') ?? 'cardFormError';
    if (ending === 'cardAdded' || ending === 'cardWaiting') {
      const [, type = '', digits = ''] = /^(.+) (\d+)$/.exec(form.get('card') ?? '') ?? [];
      const newCard = card(shop.nextSavedId(), type, digits, 52, {
        billingAddressId: page.id,
      });
      const { cards, unconfirmedCards } = page.customer;
      (ending === 'cardAdded' ? cards : unconfirmedCards).push(newCard);
      renewDefaults(page.customer);
    }
    const message = ending === 'cardFailed' ? 'Your bank doesn’t accept this card.' : '';
    return redirectToEnding('tavircardadd', ending, message ? { message } : {});
  }),

  route('GET', 'threeds/verify', ({ query, customer, shop }) => {
    const cardToVerify = customer.cards.find(({ id }) => String(id) === query.get('creditCardId'));
    if (!cardToVerify) return refused(400, 'There is no such card.');
    const key = shop.openPaymentPage(customer, cardToVerify.id);
    return paymentPage('Is it you?', 'threeds/verify', key, undefined, checkEndings);
  }),

  openRoute('POST', 'threeds/verify', ({ call, shop }) => {
    const form = formOf(call);
    const page = shop.takePaymentPage(form.get('key'));
    if (!page) return pageAlreadyUsed;
    if (form.get('ending') !== 'cardVerified')
      return redirectToEnding('tavircardverify', 'cardNotVerified', {});
    const reference = crypto.randomUUID();
    page.customer.cardChecks.set(reference, page.id);
    for (const each of page.customer.cards) if (each.id === page.id) each.isVerified = true;
    return redirectToEnding('tavircardverify', 'cardVerified', { reference });
  }),

  ...['tavircardadd', 'tavircardverify'].map((marker) =>
    openRoute('GET', `${marker}/{ending}`, () => plainText('')),
  ),
];
