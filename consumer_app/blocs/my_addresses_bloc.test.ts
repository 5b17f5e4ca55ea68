import { noResponse } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  MyAddressesEventFetch,
  MyAddressesEventRemove,
  MyAddressesEventSetDefaultBilling,
  MyAddressesEventSetDefaultDelivery,
} from './events/bloc_my_addresses_event';
import { MyAddressesBloc } from './my_addresses_bloc';

afterEach(() => void jest.useRealTimers());

const removal = 'POST customer/remove_address';
const removalOptions = { checkLinkedSubscriptions: true, fetchAfterRemove: false };

/**
 * Opens an address book in which the first address is the default for billing, and the fourth is the default for
 * delivery.
 */
async function openBook(responses = {}) {
  const shop = await localShop(responses, { emailAddress: 'ravi.chandrasekaran@example.com' });
  const bloc = new MyAddressesBloc();
  await statesAfter(bloc, new MyAddressesEventFetch(false));
  const cities = () => bloc.addresses?.map(({ city }) => city);
  const remove = (index: number) =>
    new MyAddressesEventRemove(bloc.addresses![index]!, removalOptions);
  return { ...shop, bloc, cities, remove };
}

test('hides a removed address, and reloads the others only if it was a default address', async () => {
  const { bloc, calls, cities, remove } = await openBook();
  const [office, , , home] = bloc.addresses!;
  expect([office!.defaultBilling, office!.defaultShipping]).toEqual([true, false]);
  expect([home!.defaultBilling, home!.defaultShipping]).toEqual([false, true]);

  calls.length = 0;
  const states = await statesAfter(bloc, remove(1));
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['addressRemoved']]);
  expect(calls).toEqual([`${removal}?addressId=310712`]);

  await statesAfter(bloc, remove(2));
  expect(calls.slice(1)).toEqual([
    `${removal}?addressId=310714`,
    'GET customer/addresses?hideHalAddresses=false',
  ]);
  expect(cities()?.slice(1, 3)).toEqual(['Newcastle', 'Durham']);
});

test('shows changes that were still in flight when the customer reopened the address book', async () => {
  const { bloc, calls, control } = await openBook();
  const delayedRequest = { method: 'POST', fault: 'late', value: 5_000 };
  await control('fault', { ...delayedRequest, path: 'customer/remove_address' });
  await control('fault', { ...delayedRequest, path: 'customer/set_default_shipping_address' });
  jest.useFakeTimers();
  const [office, ullapool] = bloc.addresses!;
  bloc.emitEvent(new MyAddressesEventRemove(ullapool!, removalOptions));
  bloc.emitEvent(new MyAddressesEventSetDefaultDelivery(office!));
  bloc.emitEvent(new MyAddressesEventSetDefaultDelivery(office!));
  bloc.dispose();
  const next = new MyAddressesBloc();
  // The form for a new card uses another bloc. It lists the same addresses, but no pick-up stores.
  const withoutStores = new MyAddressesBloc();
  withoutStores.emitEvent(new MyAddressesEventFetch(true));
  await statesAfter(next, new MyAddressesEventFetch(false));
  expect(next.addresses!.map(({ id }) => id)).not.toContain(ullapool!.id);
  expect(next.addresses![0]).toMatchObject({ id: office!.id, defaultShipping: true });
  expect(withoutStores.addresses).toEqual(next.addresses!.filter((each) => !each.isHoldLocation));
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(2);
});

test('offers "Retry" if the back end refuses to remove an address after the page was closed', async () => {
  const { bloc, remove, reports } = await openBook({ [removal]: { status: 400 } });
  const event = remove(1);
  bloc.emitEvent(event);
  bloc.dispose();
  await settled();
  expect(reports).toMatchObject([{ request: { event } }]);
});

test('keeps the addresses when a reload fails', async () => {
  const { responses, bloc, cities } = await openBook();
  const before = cities();
  responses['GET customer/addresses'] = noResponse;
  const states = await statesAfter(bloc, new MyAddressesEventFetch(false));
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['hasNetworkFailure']]);
  expect(cities()).toEqual(before);
});

test('restores an address to its position if the back end refuses to remove it', async () => {
  const { responses, bloc, cities, ownResponse, remove } = await openBook();
  const before = cities()!;
  responses[`${removal}?addressId=310712`] = {
    status: 900,
    message: 'Something is on its way there',
  };
  responses[`${removal}?addressId=310715`] = async (request) => {
    await settled();
    const { status, body } = await ownResponse(request);
    return { status, body };
  };
  const [first, second] = [remove(1), remove(4)];
  bloc.emitEvent(first);
  bloc.emitEvent(second);
  await settled();
  await settled();
  expect(cities()).toEqual(before.filter((city) => city !== 'Durham'));
});

test('removes an address without an error, even if the response is lost', async () => {
  const { responses, bloc, cities, ownResponse, remove, reports } = await openBook();
  responses[removal] = async (request) => {
    await ownResponse(request);
    return noResponse();
  };
  await statesAfter(bloc, remove(1));
  await settled();
  expect(cities()).not.toContain('Ullapool');
  expect(reports).toEqual([]);
});

test('hides an address when the customer retries its removal, even if the back end has already removed it', async () => {
  const { responses, bloc, cities, ownResponse, remove } = await openBook();
  jest.useFakeTimers();
  let applyRemoval: (() => Promise<unknown>) | undefined;
  responses[removal] = (request) => {
    applyRemoval = () => ownResponse(request);
    return noResponse();
  };
  await statesAfter(bloc, remove(1));
  await settled();
  expect(cities()).toContain('Ullapool');
  await applyRemoval?.();
  delete responses[removal];
  await statesAfter(bloc, remove(1));
  await settled();
  expect(cities()).not.toContain('Ullapool');
});

test('asks the customer to move the linked subscriptions to another address before removing an address', async () => {
  const { bloc, calls, remove } = await openBook();
  calls.length = 0;
  const [state] = await statesAfter(bloc, remove(0));
  expect(state?.transferringAddress).toBe(bloc.addresses![0]);
  expect(calls).toEqual([]);
});

test('changes the default billing address while a change of the default delivery address is in flight', async () => {
  const { bloc, holdResponses } = await openBook();
  const durham = bloc.addresses![4]!;
  await statesAfter(bloc, new MyAddressesEventSetDefaultDelivery(durham));
  await settled();
  expect(bloc.addresses!.filter((each) => each.defaultShipping)).toMatchObject([
    { city: 'Durham' },
  ]);
  expect(bloc.addresses![0]!.defaultBilling).toBe(true);
  const release = holdResponses('POST customer/set_default_shipping_address');
  bloc.emitEvent(new MyAddressesEventSetDefaultDelivery(bloc.addresses![1]!));
  await statesAfter(bloc, new MyAddressesEventSetDefaultBilling(durham));
  await settled();
  expect(bloc.addresses!.filter((each) => each.defaultBilling)).toMatchObject([{ city: 'Durham' }]);
  await release(0);
});

test('keeps the default address that was chosen last, even if the back end applies an earlier choice with a delay', async () => {
  const { bloc, control } = await openBook();
  const path = 'customer/set_default_shipping_address';
  await control('fault', { method: 'POST', path, fault: 'late', value: 8_000 });
  const [, , , , durham, whitby] = bloc.addresses!;
  jest.useFakeTimers();
  bloc.emitEvent(new MyAddressesEventSetDefaultDelivery(whitby!));
  await jest.advanceTimersByTimeAsync(2_000);
  await statesAfter(bloc, new MyAddressesEventSetDefaultDelivery(durham!));
  await statesAfter(bloc, new MyAddressesEventFetch(false));
  expect(bloc.addresses!.filter((each) => each.defaultShipping)).toMatchObject([
    { id: durham!.id },
  ]);
});

test('keeps the current addresses when a stale response arrives', async () => {
  const { bloc, cities, holdResponses, remove } = await openBook();
  const release = holdResponses('GET customer/addresses');
  bloc.emitEvent(new MyAddressesEventFetch(true));
  await settled();
  bloc.emitEvent(new MyAddressesEventFetch(false));
  await settled();
  await release(1);
  await release(0);
  expect(cities()).toContain('Newcastle');
  expect(remove(0).address.city).toBe('Newcastle upon Tyne');
});
