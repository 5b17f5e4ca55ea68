import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AccountBloc } from './account_bloc';
import { AccountEventFetchBalance } from './events/bloc_account_event';

const call = 'GET customer/account/balance';

test.each<[response: string, ResponseOrHandler, balance: number | undefined]>([
  ['a balance', { data: { accountBalance: 42.5 } }, 42.5],
  ['a balance of 0', { data: { accountBalance: 0 } }, 0],
  ['no balance', { data: {} }, undefined],
  ['a balance of the wrong type', { data: { accountBalance: '42.50' } }, undefined],
  ['an error', { status: 500 }, undefined],
  ['no response', noResponse, undefined],
])(
  'shows the account balance only if the response contains a valid balance: %s',
  async (_, response, balance) => {
    await localShop({ [call]: response });
    const [state, ...others] = await statesAfter(new AccountBloc(), new AccountEventFetchBalance());
    expect(state?.accountBalance).toBe(balance);
    expect(others).toEqual([]);
  },
);

test('ignores a stale balance that arrives after a newer one', async () => {
  const { holdResponses, shop } = await localShop();
  const release = holdResponses(call);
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
