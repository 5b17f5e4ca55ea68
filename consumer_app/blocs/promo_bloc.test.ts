import { Case } from '../model/product/case';
import { flagsSet, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { PromoEventFetch } from './events/bloc_promo_event';
import { PromoBloc } from './promo_bloc';

test('a landing page keeps the editors’ order of wines and cases', async () => {
  await localShop();
  const bloc = new PromoBloc();
  await statesAfter(bloc, new PromoEventFetch('weeknight-whites'));
  const { banner, heading, products } = bloc.promoResponse!;
  expect([banner, heading]).toEqual([undefined, expect.stringMatching(/^Weeknight whites/)]);
  expect(products.map((item) => [item.urlString, item instanceof Case])).toEqual([
    ['case-whites', true],
    ['wine-liked', false],
  ]);
});

test('a page that cannot be read can be asked for again, and then stays', async () => {
  const { answers, calls, reports } = await localShop({
    'GET promotion/autumn-reds': { data: { promotion: { id: 1 } } },
  });
  const bloc = new PromoBloc();
  const fetch = async (name: string) =>
    (await statesAfter(bloc, new PromoEventFetch(name))).map(flagsSet);
  expect(await fetch('autumn-reds')).toEqual([['isFetching'], ['hasNetworkFailure']]);
  expect([bloc.promoResponse, reports]).toEqual([undefined, [expect.anything()]]);

  delete answers['GET promotion/autumn-reds'];
  expect(await fetch('autumn-reds')).toEqual([['isFetching'], []]);
  calls.length = 0;
  expect(await fetch('..')).toEqual([['isFetching'], ['hasNetworkFailure']]);
  expect([calls, bloc.promoResponse?.heading]).toEqual([[], 'Reds for the first cold evening']);
});
