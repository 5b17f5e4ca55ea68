import { noAnswer } from '../testing/back_end';
import { flagsSet, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { CustomerDetailsBloc } from './customer_details_bloc';
import {
  CustomerDetailsEventFetch,
  CustomerDetailsEventUpdate,
} from './events/bloc_customer_details_event';

const renamed = new CustomerDetailsEventUpdate({ firstName: 'Emily', birthday: '1970-03-14' });

test('changed details are kept here and in the shop', async () => {
  const { session } = await localShop();
  const states = await statesAfter(new CustomerDetailsBloc(), renamed);
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['detailsUpdated']]);
  expect(session.customer?.firstName).toBe('Emily');

  await session.updateLocalValues(undefined, { firstName: 'Somebody' });
  await statesAfter(new CustomerDetailsBloc(), new CustomerDetailsEventFetch());
  expect(session.customer?.firstName).toBe('Emily');
  // Britain was an hour ahead then, which phones do not know.
  expect(session.customer?.birthday).toEqual(new Date(1970, 2, 14));
});

test.each([
  ['refused', { status: 405, message: 'Not this name' }],
  ['lost', noAnswer],
])('a change that was %s leaves the details as they were', async (_, answer) => {
  const { reports, session } = await localShop({ 'POST customer/details': answer });
  const states = await statesAfter(new CustomerDetailsBloc(), renamed);
  expect(states.map(flagsSet)).toEqual([['isFetching'], []]);
  expect(session.customer?.firstName).toBe('Emma');
  expect(reports).toMatchObject([{ request: { event: renamed } }]);
});
