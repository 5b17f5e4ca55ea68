import { photoPicker } from '../platform/photo_picker.fake';
import { noAnswer } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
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
const changed = new CustomerDetailsEventUpdate({
  firstName: 'Emily',
  newEmailAddress: 'emily@example.com',
  birthday: '1970-03-14',
});

test.each<[string, Record<string, Answer>]>([
  ['saved', {}],
  ['saved, but cannot be read again', { [read]: noAnswer }],
])('details that were %s hold here, in the shop and at the next sign-in', async (_, answers) => {
  const { session, shop } = await localShop(answers);
  const states = await statesAfter(new CustomerDetailsBloc(), changed);
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['detailsUpdated']]);
  // Britain was an hour ahead then, which phones do not know.
  const birthday = new Date(1970, 2, 14);
  const emailAddress = 'emily@example.com';
  expect(session.customer).toMatchObject({ firstName: 'Emily', emailAddress, birthday });
  expect(shop.shop.customerByEmail(emailAddress)?.details.firstName).toBe('Emily');
});

test('a change whose answer was lost is found, and one that never came is not', async () => {
  const { answers, control, reports, session } = await localShop();
  await control('fault', { method: 'POST', path: 'customer/details', fault: 'lost' });
  const states = await statesAfter(new CustomerDetailsBloc(), changed);
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['detailsUpdated']]);
  expect([session.customer?.emailAddress, reports]).toEqual(['emily@example.com', []]);

  answers[save] = noAnswer;
  const another = new CustomerDetailsEventUpdate({ firstName: 'Emma' });
  expect((await statesAfter(new CustomerDetailsBloc(), another)).map(flagsSet)[1]).toEqual([]);
  expect(session.customer?.firstName).toBe('Emily');
  expect(reports).toMatchObject([{ request: { event: another } }]);
});

test('an address of somebody else is refused, and all stays as it was', async () => {
  const { reports, session } = await localShop();
  const taken = new CustomerDetailsEventUpdate({ newEmailAddress: 'daniel.okafor@example.com' });
  const states = await statesAfter(new CustomerDetailsBloc(), taken);
  expect(states.map(flagsSet)).toEqual([['isFetching'], []]);
  expect(session.customer?.emailAddress).toBe('emma.harding@example.com');
  // The same address would be refused again, so there is nothing to retry.
  const error = 'That email address belongs to another account.';
  expect(reports).toMatchObject([{ error, request: {} }]);
});

test('what was read before a change does not undo it, and a second tap saves nothing', async () => {
  const { calls, hold, session } = await localShop();
  const answer = hold(read);
  const bloc = new CustomerDetailsBloc();
  bloc.emitEvent(new CustomerDetailsEventFetch());
  await settled();
  bloc.emitEvent(changed);
  bloc.emitEvent(changed);
  await settled();
  await answer(1);
  await answer(0);
  expect(session.customer?.firstName).toBe('Emily');
  expect(calls.filter((call) => call === save)).toHaveLength(1);
});

test('a photo is sent, and somebody hears what came of it also after the page has gone', async () => {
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
