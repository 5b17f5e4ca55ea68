import { noResponse } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AccountBloc } from './account_bloc';
import { AccountEventFetchBalance } from './events/bloc_account_event';

const call = 'GET customer/account/balance';

test.each<[answer: string, Answer, balance: number | undefined]>([
  ['a balance', { data: { accountBalance: 42.5 } }, 42.5],
  ['an empty purse', { data: { accountBalance: 0 } }, 0],
  ['no balance', { data: {} }, undefined],
  ['a text', { data: { accountBalance: '42.50' } }, undefined],
  ['a refusal', { status: 500 }, undefined],
  ['nothing', noResponse, undefined],
])('the back end answers with %s', async (_, answer, balance) => {
  await localShop({ [call]: answer });
  const [state, ...others] = await statesAfter(new AccountBloc(), new AccountEventFetchBalance());
  expect(state?.accountBalance).toBe(balance);
  expect(others).toEqual([]);
});

test('a late answer does not bring an old balance back', async () => {
  const { hold, shop } = await localShop();
  const release = hold(call);
  const bloc = new AccountBloc();
  bloc.emitEvent(new AccountEventFetchBalance());
  await settled();
  shop.shop.customers.find(({ details }) => details.firstName === 'Emma')!.accountBalance = 5;
  bloc.emitEvent(new AccountEventFetchBalance());
  await settled();
  await release(1);
  await release(0);
  expect(bloc.state.latest?.accountBalance).toBe(5);
});
