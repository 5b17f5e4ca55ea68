import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { subscriptionRefusalTexts } from '../strings/uk/subscription_refusal_texts';
import { transferTexts } from '../strings/uk/transfer_texts';
import {
  MyAddressesEventFetch,
  MyAddressesEventRemove,
  MyAddressesEventTransferSubscriptions,
} from './events/bloc_my_addresses_event';
import {
  MyCardsEventFetch,
  MyCardsEventRemove,
  MyCardsEventTransferSubscriptions,
} from './events/bloc_my_cards_event';
import { SubscriptionEventFetch } from './events/bloc_subscription_event';
import { MyAddressesBloc } from './my_addresses_bloc';
import { MyCardsBloc } from './my_cards_bloc';
import { SubscriptionBloc } from './subscription_bloc';

afterEach(() => endLifetime('customer'));

const removalOptions = { checkLinkedSubscriptions: false, fetchAfterRemove: false };

const emailAddress = 'hamish.rennie@example.com';

test.each([
  ['removes a card after moving its subscriptions to another card', undefined, 1, true],
  ['removes a card even if the response to the move of its subscriptions is lost', 'lost', 1, true],
  ['keeps a card if the request to move its subscriptions never arrives', 'drop', 1, false],
  ['moves the subscriptions of a card once after a double tap', undefined, 2, true],
])('%s', async (_, fault, taps, isMoved) => {
  const { calls, control } = await localShop({}, { emailAddress });
  const subscriptions = SubscriptionBloc.instance();
  await statesAfter(subscriptions, new SubscriptionEventFetch());
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  const [visa, mastercard] = bloc.cards!;
  const options = { checkLinkedSubscriptions: true, fetchAfterRemove: false };
  const [state] = await statesAfter(bloc, new MyCardsEventRemove(visa!, options));
  expect(state?.transferringCard?.linkedCustomerSubscriptions).toHaveLength(3);

  if (fault)
    await control('fault', { method: 'PUT', path: 'account/subscriptions/cards.json', fault });
  const move = () => new MyCardsEventTransferSubscriptions(mastercard!, visa!);
  const moves = await Promise.all(Array.from({ length: taps }, () => statesAfter(bloc, move())));
  await settled();
  expect(moves[0]!.some(({ cardRemoved }) => cardRemoved)).toBe(isMoved);
  expect(calls.filter((call) => call.startsWith('PUT'))).toHaveLength(1);
  expect(bloc.cards).toHaveLength(isMoved ? 1 : 2);
  const running = subscriptions.subscriptionsResponse?.runningSubscriptions;
  const ids = new Set(running?.map(({ creditCardId }) => creditCardId));
  expect([...ids]).toEqual([(isMoved ? mastercard : visa)!.id]);
});

/** Loads cards whose records lack the list of subscriptions that use the card. */
async function openCardsWithoutLinks() {
  const shop = await localShop({}, { emailAddress });
  shop.responses['GET customer/activeCards'] = async (request) => {
    const { cards } = JSON.parse((await shop.ownResponse(request)).body).responseData;
    for (const card of cards) card.linkedCustomerSubscriptions = null;
    return { data: { cards } };
  };
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  const options = { checkLinkedSubscriptions: true, fetchAfterRemove: false };
  const remove = () => statesAfter(bloc, new MyCardsEventRemove(bloc.cards![0]!, options));
  return { ...shop, bloc, remove };
}

test("moves the subscriptions of a card, even if the card's record doesn't list them", async () => {
  const { bloc, control, passwordPrompt, remove, session, shop } = await openCardsWithoutLinks();
  // Let the session expire. The app must prompt for the password, and then continue to remove the same card.
  await control('expire');
  passwordPrompt.signIn = () => session.login(demoCustomer.password);
  jest.useFakeTimers();
  const { transferringCard } = (await remove()).at(-1)!;
  const mastercard = bloc.cards![1]!;
  await statesAfter(bloc, new MyCardsEventTransferSubscriptions(mastercard, transferringCard!));
  jest.useRealTimers();
  const { cards, subscriptions } = shop.shop.customerByEmail(emailAddress)!;
  expect(cards).toHaveLength(1);
  expect(subscriptions.map(({ creditCardId }) => creditCardId)).toEqual(
    Array(3).fill(mastercard.id),
  );
});

test("doesn't remove a card in use if the app can't find the subscriptions that use it", async () => {
  const { responses, bloc, calls, remove, reports } = await openCardsWithoutLinks();
  responses['GET account/subscriptions'] = { data: { customerSubscriptionList: [] } };
  const states = await remove();
  expect(states.some(({ transferringCard }) => transferringCard)).toBe(false);
  expect(reports).toMatchObject([{ error: transferTexts.noneFound }]);
  expect(calls.filter((call) => !call.startsWith('GET'))).toEqual([]);
  expect(bloc.cards).toHaveLength(2);
});

test('removes a card after moving its subscriptions, even if the page was closed during the move', async () => {
  const { calls, holdResponses } = await localShop({}, { emailAddress });
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  const [visa, mastercard] = bloc.cards!;
  const release = holdResponses('PUT account/subscriptions/cards.json');
  bloc.emitEvent(new MyCardsEventTransferSubscriptions(mastercard!, visa!));
  await settled();
  bloc.dispose();
  await release(0);
  await settled();
  expect(calls).toContain(`POST customer/remove_card?creditcardId=${visa!.id}`);
});

test("shows a card as unused after its subscriptions were moved, even if the card can't be removed", async () => {
  const { control } = await localShop({}, { emailAddress });
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  const [visa, mastercard] = bloc.cards!;
  expect(visa!.isLinkedToSubscription).toBe(true);
  const path = 'customer/remove_card';
  await control('fault', { method: 'POST', path, fault: 'code', value: 400 });
  await statesAfter(bloc, new MyCardsEventTransferSubscriptions(mastercard!, visa!));
  await settled();
  expect(bloc.cards![0]).toMatchObject({ id: visa!.id, isLinkedToSubscription: false });
});

test("shows the new address of moved subscriptions, even if the subscriptions can't be reloaded", async () => {
  const { responses } = await localShop({}, { emailAddress });
  const subscriptions = SubscriptionBloc.instance();
  await statesAfter(subscriptions, new SubscriptionEventFetch());
  const bloc = new MyAddressesBloc();
  await statesAfter(bloc, new MyAddressesEventFetch(false));
  const [home, farm] = bloc.addresses!;
  const list = 'GET account/subscriptions';
  responses[list] = noResponse;
  await statesAfter(bloc, new MyAddressesEventTransferSubscriptions(farm!, home!));
  const usedAddressIds = () =>
    subscriptions.subscriptionsResponse!.runningSubscriptions.flatMap((each) => [
      each.shipAddressId,
      each.billAddressId,
      subscriptions.subscriptionWinesCache.get(each.id!)?.batchMembership?.shippingAddressId,
    ]);
  expect(usedAddressIds()).not.toContain(home!.id);

  delete responses[list];
  await statesAfter(bloc, new MyAddressesEventRemove(bloc.addresses!.at(-1)!, removalOptions));
  await settled();
  const addressIds = subscriptions.subscriptionsResponse!.allAddresses!.map(({ id }) => id);
  expect(addressIds).toEqual(bloc.addresses!.map(({ id }) => id));
});

test('removes an address only after its subscriptions were moved to another one', async () => {
  const { calls, reports } = await localShop({}, { emailAddress });
  const bloc = new MyAddressesBloc();
  await statesAfter(bloc, new MyAddressesEventFetch(false));
  const [home, farm, shetland] = bloc.addresses!;
  const move = (to: typeof home) =>
    statesAfter(bloc, new MyAddressesEventTransferSubscriptions(to!, home!));
  expect((await move(shetland)).at(-1)?.refusal).toBe(subscriptionRefusalTexts.address);
  expect(reports).toEqual([]);
  expect(bloc.addresses).toHaveLength(4);

  expect((await move(farm)).some(({ addressRemoved }) => addressRemoved)).toBe(true);
  expect(bloc.addresses).not.toContain(home);
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(1);
});
