import type { ResponseOrHandler } from '../testing/back_end';
import { noResponse } from '../testing/back_end';
import { flagsSet, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { addressTexts } from '../strings/uk/address_texts';
import { AddAddressBloc } from './add_address_bloc';
import type { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import { AddAddressEventAdd, AddAddressEventFetch } from './events/bloc_add_address_event';
import { HeapEventTrack } from './events/bloc_heap_event';
import { SubscriptionEventFetch } from './events/bloc_subscription_event';
import { SubscriptionBloc } from './subscription_bloc';

afterEach(() => void jest.useRealTimers());

const call = 'POST customer/address/add';
const cottage = {
  addressee: 'Emma Harding',
  line1: '2 Orchard Cottages',
  line2: '',
  city: 'Wells',
  region: 'Somerset',
  postcode: 'BA5 2PX',
  country: 'United Kingdom',
};
const add = (changes = {}) => new AddAddressEventAdd({ ...cottage, ...changes });
const addressLines = ({ shop }: Awaited<ReturnType<typeof localShop>>) =>
  shop.shop.customerByEmail('emma.harding@example.com')!.addresses.map(({ line1 }) => line1);

test("adds an address in a form that preselects the customer's country", async () => {
  const shop = await localShop();
  const bloc = new AddAddressBloc();
  await statesAfter(bloc, new AddAddressEventFetch());
  expect(bloc.defaultCountry?.name).toBe('United Kingdom');
  expect(bloc.states[0]).toMatchObject({ stateCode: 'Avon', stateName: 'Avon (Bristol)' });

  const states = await statesAfter(bloc, add());
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['addressAdded']]);
  expect(shop.calls.at(-1)).toBe(
    `${call}?addressee=Emma+Harding&line1=2+Orchard+Cottages&line2&city=Wells&region=Somerset&postcode=BA5+2PX&country=United+Kingdom`,
  );
});

test('saves the same address only once, even if the customer sends it again from a reopened form', async () => {
  const shop = await localShop();
  const bloc = new AddAddressBloc();
  bloc.emitEvent(add());
  new AddAddressBloc().emitEvent(add());
  await statesAfter(bloc, add());
  await statesAfter(bloc, add());
  expect(addressLines(shop)).toHaveLength(3);
});

test('saves a refused address once the customer has corrected it, and logs no address', async () => {
  const shop = await localShop();
  const bloc = new AddAddressBloc();
  const states = await statesAfter(bloc, add({ postcode: '' }));
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['hasNetworkFailure']]);
  expect(shop.reports).toMatchObject([{ error: 'Please check the postcode.' }]);
  const tracked = shop.tracked.map((each) => each instanceof HeapEventTrack && each.properties?.());
  expect(JSON.stringify(tracked)).toMatch(/^(?!.*Orchard).*address\/add/);
  await statesAfter(bloc, add());
  expect(addressLines(shop)).toHaveLength(3);
});

test('treats an address as saved if the response has the status 201', async () => {
  const { responses, reports } = await localShop();
  responses[call] = { status: 201 };
  const states = await statesAfter(new AddAddressBloc(), add());
  expect([states.at(-1)?.addressAdded, reports]).toEqual([true, []]);
});

type CreateResponse = (ownResponse: () => Promise<unknown>) => ResponseOrHandler;
const savedAtOnce: CreateResponse = (save) => () => save().then(noResponse);
const savedAfter =
  (time: number): CreateResponse =>
  (save) =>
  () => {
    setTimeout(() => void save(), time);
    return noResponse();
  };

test.each<[string, CreateResponse, number]>([
  ['was applied at once', savedAtOnce, 0],
  ['is applied after a delay', savedAfter(8_000), 0],
  ['is applied after an error was shown', savedAfter(12_000), 1],
  ['never reached the back end', () => noResponse, 1],
])(
  'saves the address exactly once on a retry after a lost response, if the first request %s',
  async (_, createResponse, errorCount) => {
    const shop = await localShop();
    const { responses, ownResponse, reports } = shop;
    responses[call] = (request) => (createResponse(() => ownResponse(request)) as () => never)();
    const bloc = new AddAddressBloc();
    jest.useFakeTimers();
    const states = await statesAfter(bloc, add());
    expect(reports).toHaveLength(errorCount);
    expect(states.at(-1)?.addressAdded ?? false).toBe(errorCount === 0);

    await jest.advanceTimersByTimeAsync(5_000);
    delete responses[call];
    await statesAfter(bloc, add());
    expect(bloc.currentState?.addressAdded).toBe(true);
    expect(addressLines(shop)).toEqual([
      '14 Larkfield Buildings',
      '3rd Floor, 62 Cooper’s Wharf',
      '2 Orchard Cottages',
    ]);
  },
);

test("doesn't mistake an address that was added on the website for the one that the app failed to save", async () => {
  const { responses, shop } = await localShop();
  const { addresses } = shop.shop.customerByEmail('emma.harding@example.com')!;
  responses[call] = () => {
    addresses.push({ ...addresses[0]!, id: 99, line1: '3 Orchard Cottages' });
    return noResponse();
  };
  jest.useFakeTimers();
  const states = await statesAfter(new AddAddressBloc(), add());
  expect(states.at(-1)?.addressAdded).toBe(false);
});

test('saves no address when the customer cancels the password prompt', async () => {
  const { calls, control } = await localShop();
  await statesAfter(SubscriptionBloc.instance(), new SubscriptionEventFetch());
  await control('expire');
  await statesAfter(new AddAddressBloc(), add());
  expect(calls.filter((each) => each.startsWith(call))).toEqual([]);
  expect(SubscriptionBloc.instance().hasListFailed).toBe(false);
});

test("says that the address may have been saved if the response is lost and the address book can't be loaded", async () => {
  const { responses, ownResponse, reports } = await localShop();
  const outcomes: string[] = [];
  const bloc = new AddAddressBloc((saving) => void saving.then((each) => outcomes.push(each)));
  responses[call] = async (request) => {
    await ownResponse(request);
    responses['GET customer/addresses'] = noResponse;
    return noResponse();
  };
  jest.useFakeTimers();
  await statesAfter(bloc, add());
  expect(reports).toMatchObject([{ error: addressTexts.notClear }]);
  expect(outcomes).toEqual(['lost']);
});

test('shows an error after each attempt without a response, not only after the first', async () => {
  const { responses, ownResponse, reports } = await localShop();
  const bloc = new AddAddressBloc();
  const addAndListErrors = async () => {
    reports.length = 0;
    await statesAfter(bloc, add());
    return reports.map((report) => (report as AuthenticationEventNetworkError).error);
  };
  responses[call] = noResponse;
  jest.useFakeTimers();
  expect(await addAndListErrors()).toEqual([addressTexts.notAdded]);
  expect(await addAndListErrors()).toEqual([addressTexts.notAdded]);
  responses[call] = () => {
    responses['GET customer/addresses'] = noResponse;
    return noResponse();
  };
  expect(await addAndListErrors()).toEqual([addressTexts.notClear]);

  // The next load of the address book succeeds. Later ones get no response.
  responses['GET customer/addresses'] = (request) => {
    responses['GET customer/addresses'] = noResponse;
    return ownResponse(request);
  };
  expect(await addAndListErrors()).toEqual([addressTexts.notClear]);
});
