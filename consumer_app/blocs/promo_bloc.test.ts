import { Case } from '../model/product/case';
import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { PromoEventFetch } from './events/bloc_promo_event';
import { PromoBloc } from './promo_bloc';

test('lists the wines and cases of a promotion in the order that the editors have chosen', async () => {
  await localShop();
  const bloc = new PromoBloc();
  await statesAfter(bloc, new PromoEventFetch('weeknight-whites'));
  const { banner, heading, products } = bloc.promoResponse.value!;
  expect([banner, heading]).toEqual([undefined, expect.stringMatching(/^Weeknight whites/)]);
  expect(products.map((item) => [item.urlString, item instanceof Case])).toEqual([
    ['case-whites', true],
    ['wine-liked', false],
  ]);
});

test('reports an invalid promotion as failed, and keeps a loaded promotion when the next load fails', async () => {
  const { responses, calls, reports } = await localShop({
    'GET promotion/autumn-reds': { data: { promotion: { id: 1 } } },
  });
  const bloc = new PromoBloc();
  const { promoResponse } = bloc;
  const fetch = (name: string) => statesAfter(bloc, new PromoEventFetch(name));
  await fetch('autumn-reds');
  expect(promoResponse).toMatchObject({ value: undefined, hasFailed: true });
  expect(reports).toHaveLength(1);

  delete responses['GET promotion/autumn-reds'];
  await fetch('autumn-reds');
  expect(promoResponse.hasFailed).toBe(false);
  calls.length = 0;
  await fetch('..');
  expect(promoResponse.hasFailed).toBe(true);
  expect([calls, promoResponse.value?.heading]).toEqual([[], 'Reds for the first cold evening']);
});
