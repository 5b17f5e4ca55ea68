import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  MyCardsEventFetch,
  MyCardsEventRemove,
  MyCardsEventSetDefault,
} from './events/bloc_my_cards_event';
import { MyCardsBloc } from './my_cards_bloc';

const options = { checkLinkedSubscriptions: true, fetchAfterRemove: false };

test('shows the new default card after the customer has changed or removed the default card', async () => {
  const { calls } = await localShop({}, { emailAddress: 'hannah.birch@example.com' });
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  expect(bloc.defaultCard?.lastFourDigits).toBe('0119');

  await statesAfter(bloc, new MyCardsEventSetDefault(bloc.cards![1]!));
  await settled();
  expect(bloc.defaultCard?.lastFourDigits).toBe('7702');

  calls.length = 0;
  const states = await statesAfter(bloc, new MyCardsEventRemove(bloc.defaultCard!, options));
  await settled();
  expect(states.slice(0, 2).map(flagsSet)).toEqual([['isFetching'], ['cardRemoved']]);
  expect(calls).toEqual(
    expect.arrayContaining([
      'POST customer/remove_card?creditcardId=88302',
      'GET account/subscriptions',
      'GET customer/activeCards',
    ]),
  );
  expect(bloc.defaultCard?.lastFourDigits).toBe('0119');
});

test('shows no error if the customer removes a card that was already removed on the website', async () => {
  const emailAddress = 'hannah.birch@example.com';
  const { reports, shop } = await localShop({}, { emailAddress });
  const bloc = new MyCardsBloc();
  await statesAfter(bloc, new MyCardsEventFetch());
  shop.shop.customerByEmail(emailAddress)!.cards.pop();
  const states = await statesAfter(bloc, new MyCardsEventRemove(bloc.cards!.at(-1)!, options));
  expect(states.some(({ cardRemoved }) => cardRemoved)).toBe(true);
  expect(reports).toEqual([]);
});
