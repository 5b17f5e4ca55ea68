import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { photoPicker } from '../platform/photo_picker.fake';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { jpeg, photoNamed, shopWithUploads } from '../testing/uploads';
import { CustomerDetailsBloc } from './customer_details_bloc';
import {
  CustomerDetailsEventFetch,
  CustomerDetailsEventUpdate,
  CustomerDetailsEventUpdateProfilePicture,
} from './events/bloc_customer_details_event';

const save = 'POST customer/details';
const read = 'GET customer/details';
const update = new CustomerDetailsEventUpdate({
  firstName: 'Emily',
  newEmailAddress: 'emily@example.com',
  birthday: '1970-03-14',
});

afterEach(() => void jest.useRealTimers());

/**
 * Creates a local back end. After a change of the customer's details, it uses `laterResponses` for further requests.
 */
async function shopAfterSaving(laterResponses: Record<string, ResponseOrHandler>) {
  const shop = await localShop();
  shop.responses[save] = (request) => {
    delete shop.responses[save];
    Object.assign(shop.responses, laterResponses);
    return shop.ownResponse(request);
  };
  return shop;
}

test.each<[string, Record<string, ResponseOrHandler>]>([
  ['saved', {}],
  ["saved, but can't be reloaded", { [read]: noResponse }],
])("shows the customer's new details when they were %s", async (_, laterResponses) => {
  const { session, shop } = await shopAfterSaving(laterResponses);
  const states = await statesAfter(new CustomerDetailsBloc(), update);
  expect(states.map(flagsSet)).toEqual([[], ['detailsUpdated']]);
  const birthday = new Date(1970, 2, 14);
  const emailAddress = 'emily@example.com';
  expect(session.customer).toMatchObject({ firstName: 'Emily', emailAddress, birthday });
  expect(shop.shop.customerByEmail(emailAddress)?.details.firstName).toBe('Emily');
});

test.each<[string, object, isSaved: boolean]>([
  ['whose response is lost', { fault: 'lost' }, true],
  ['that is applied after the connection was lost', { fault: 'late', value: 5_000 }, true],
  ['that never arrives', { fault: 'drop' }, false],
  ['that a hotel’s login page intercepts', { fault: 'text', value: '<html>Sign in</html>' }, false],
])(
  'shows the email address that the back end has stored after a change %s',
  async (_, fault, isSaved) => {
    const { control, reports, session, shop } = await localShop();
    await control('fault', { method: 'POST', path: 'customer/details', ...fault });
    jest.useFakeTimers();
    const bloc = new CustomerDetailsBloc();
    bloc.emitEvent(update);
    await jest.advanceTimersByTimeAsync(10_100);
    expect(flagsSet(bloc.currentState!)).toEqual(isSaved ? ['detailsUpdated'] : []);
    const { emailAddress } = session.customer!;
    expect(emailAddress).toBe(isSaved ? 'emily@example.com' : 'emma.harding@example.com');
    expect(shop.shop.customerByEmail(emailAddress!)).toBe(shop.shop.customers[0]);
    expect(reports).toMatchObject(isSaved ? [] : [{ request: { event: update } }]);
  },
);

test('saves changed details without overwriting other details that were changed on the website', async () => {
  const { responses, onWebsite, reports, shop } = await localShop();
  const { details } = shop.shop.customers[0]!;
  responses[`GET v1/customers/${details.id}`] = { status: 500 };
  const bloc = new CustomerDetailsBloc();
  await statesAfter(bloc, new CustomerDetailsEventFetch());
  const websiteChanges = { lastName: 'Hart', contactNumber: '01632960111', contactMobile: null };
  await onWebsite({ details: websiteChanges });
  await statesAfter(bloc, update);
  expect(details).toMatchObject({ firstName: 'Emily', ...websiteChanges });
  expect(reports).toEqual([]);
});

test('reports success on a retry if the first attempt has changed the email address, but its response was lost', async () => {
  const { responses, control, reports, session } = await shopAfterSaving({ [read]: noResponse });
  await control('fault', { method: 'POST', path: 'customer/details', fault: 'lost' });
  jest.useFakeTimers();
  const bloc = new CustomerDetailsBloc();
  bloc.emitEvent(update);
  await jest.advanceTimersByTimeAsync(10_100);
  delete responses[read];
  bloc.emitEvent(update);
  await jest.advanceTimersByTimeAsync(100);
  expect(reports).toHaveLength(1);
  expect(flagsSet(bloc.currentState!)).toEqual(['detailsUpdated']);
  expect(session.customer?.emailAddress).toBe('emily@example.com');
});

test('saves both changes if the customer makes one, reopens the page, and makes another before the first is saved', async () => {
  const { responses, ownResponse, session, shop } = await localShop();
  const pendingRequests: (() => void)[] = [];
  responses[save] = async (request) => {
    await new Promise<void>((resolve) => void pendingRequests.push(resolve));
    return ownResponse(request);
  };
  new CustomerDetailsBloc().emitEvent(update);
  new CustomerDetailsBloc().emitEvent(new CustomerDetailsEventUpdate({ lastName: 'Hart' }));
  await settled();
  expect(pendingRequests).toHaveLength(1);
  for (let index = 0; index < 2; index++) {
    pendingRequests[index]!();
    await settled();
  }
  const names = { firstName: 'Emily', lastName: 'Hart', emailAddress: 'emily@example.com' };
  expect(session.customer).toMatchObject(names);
  expect(shop.shop.customers[0]?.details).toMatchObject(names);
});

test('prompts for the password if the session has expired, then saves the details and the photo', async () => {
  const { control, passwordPrompt, session, shop } = await shopWithUploads();
  const outcomes: boolean[] = [];
  const bloc = new CustomerDetailsBloc((isUpdated) => outcomes.push(isUpdated));
  const photo = photoNamed('me.jpg');
  photoPicker.copies.add(photo.uri);
  await control('expire');
  passwordPrompt.signIn = () => session.login(demoCustomer.password);
  jest.useFakeTimers();
  bloc.emitEvent(update);
  await statesAfter(bloc, new CustomerDetailsEventUpdateProfilePicture(photo));
  expect(shop.shop.customers[0]).toMatchObject({ details: { firstName: 'Emily' }, photo: jpeg });
  expect([outcomes, photoPicker.copies.size]).toEqual([[true], 0]);
});

test('resends a photo in the new session if the customer signs in again during the upload', async () => {
  const { control, holdResponses, reports, session, shop } = await shopWithUploads();
  const release = holdResponses('POST customer/upload_image');
  await control('expire');
  new CustomerDetailsBloc().emitEvent(
    new CustomerDetailsEventUpdateProfilePicture(photoNamed('me.jpg')),
  );
  await settled();
  await session.login(demoCustomer.password);
  await release(0);
  await release(1);
  expect([shop.shop.customers[0]?.photo, reports]).toEqual([jpeg, []]);
});

test.each([
  ['saves the photo', 'has signed in again', true],
  ['reports a failure', 'has not signed in again', false],
])(
  '%s if the customer closes the page during the upload, cancels the password prompt of another request, and %s',
  async (_, __, hasSignedIn) => {
    const { control, holdResponses, session, shop } = await shopWithUploads();
    const outcomes: boolean[] = [];
    const bloc = new CustomerDetailsBloc((isUpdated) => outcomes.push(isUpdated));
    await control('expire');
    const release = holdResponses('POST customer/upload_image');
    bloc.emitEvent(new CustomerDetailsEventUpdateProfilePicture(photoNamed('me.jpg')));
    await settled();
    bloc.dispose();
    await statesAfter(new CustomerDetailsBloc(), update);
    if (hasSignedIn) await session.login(demoCustomer.password);
    await release(0);
    if (hasSignedIn) await release(1);
    expect(outcomes).toEqual([hasSignedIn]);
    expect(shop.shop.customers[0]?.photo).toEqual(hasSignedIn ? jpeg : undefined);
  },
);

test('uploads quickly chosen photos one at a time, and drops those that are still queued when the customer signs out', async () => {
  const { responses, calls, ownResponse, session, shop } = await shopWithUploads();
  const pendingRequests: (() => void)[] = [];
  responses['POST customer/upload_image'] = async (request) => {
    await new Promise<void>((resolve) => void pendingRequests.push(resolve));
    return ownResponse(request);
  };
  for (const name of ['one', 'two', 'three']) {
    const photo = photoNamed(name);
    photoPicker.copies.add(photo.uri);
    new CustomerDetailsBloc().emitEvent(new CustomerDetailsEventUpdateProfilePicture(photo));
  }
  await settled();
  pendingRequests[0]!();
  await settled();
  expect(pendingRequests).toHaveLength(2);
  await session.logout();
  const next = { customerEmail: 'margaret.pell@example.com' };
  await session.login(demoCustomer.password, undefined, undefined, next);
  pendingRequests[1]!();
  await settled();
  expect(calls.filter((call) => call === 'POST customer/upload_image')).toHaveLength(2);
  expect(shop.shop.customerByEmail(next.customerEmail)?.photo).toBeUndefined();
  expect(photoPicker.copies.size).toBe(0);
});

test("shows no error about a customer's change after another customer has signed in", async () => {
  const { control, reports, session } = await localShop();
  await control('fault', { method: 'POST', path: 'customer/details', fault: 'drop' });
  jest.useFakeTimers();
  new CustomerDetailsBloc().emitEvent(update);
  await jest.advanceTimersByTimeAsync(2_000);
  await session.logout();
  const next = { customerEmail: 'margaret.pell@example.com' };
  await session.login(demoCustomer.password, undefined, undefined, next);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(reports).toEqual([]);
  expect(session.customer?.emailAddress).toBe(next.customerEmail);
});

test('shows an error when the email address belongs to another account', async () => {
  const { reports, session } = await localShop();
  const taken = new CustomerDetailsEventUpdate({ newEmailAddress: 'daniel.okafor@example.com' });
  const states = await statesAfter(new CustomerDetailsBloc(), taken);
  expect(states.map(flagsSet)).toEqual([[], []]);
  expect(session.customer?.emailAddress).toBe('emma.harding@example.com');
  const error = 'That email address belongs to another account.';
  expect(reports).toMatchObject([{ error }]);
  expect(reports).toHaveProperty('0.request', {});
});

test('saves changed details only once on a double tap, and ignores the stale response to an earlier load', async () => {
  const { calls, holdResponses, session } = await localShop();
  const release = holdResponses(read);
  const bloc = new CustomerDetailsBloc();
  bloc.emitEvent(new CustomerDetailsEventFetch());
  await settled();
  bloc.emitEvent(update);
  bloc.emitEvent(update);
  await settled();
  for (const index of [1, 2, 0]) await release(index);
  expect(session.customer?.firstName).toBe('Emily');
  expect(calls.filter((call) => call === save)).toHaveLength(1);
});

test('uploads a photo and reports the outcome, even after the page was closed', async () => {
  const { session, shop } = await shopWithUploads();
  jest.spyOn(console, 'error').mockImplementation();
  const outcomes: boolean[] = [];
  const bloc = new CustomerDetailsBloc((isUpdated) => outcomes.push(isUpdated));
  for (const photo of [photoNamed('me.jpg'), { uri: 'file:///notes.txt' }]) {
    photoPicker.copies.add(photo.uri);
    bloc.emitEvent(new CustomerDetailsEventUpdateProfilePicture(photo));
    bloc.dispose();
    await settled();
  }
  expect(outcomes).toEqual([true, false]);
  expect(shop.shop.customerByEmail(session.customer!.emailAddress!)?.photo).toEqual(jpeg);
  expect(photoPicker.copies.size).toBe(0);
});
