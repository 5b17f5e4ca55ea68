import { LabelScanSearchResult } from '../model/label_scan/label_scan_search_result';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  LabelScanResultsEventFetch,
  LabelScanResultsEventFetchAlternates,
} from './events/bloc_label_scan_results_event';
import { LabelScanResultsBloc } from './label_scan_results_bloc';

/**
 * Returns the matches from a response of the recognition service that contains these labels and some invalid entries.
 */
const matchesOf = (labels: readonly string[]) =>
  LabelScanSearchResult.fromJson({
    results: [
      null,
      { target_id: 'without data' },
      { target_data: {} },
      ...labels.map((name) => ({ target_data: { name } })),
    ],
  }).uniqueResults!;

async function results(
  labels: readonly string[],
  responses: Record<string, ResponseOrHandler> = {},
) {
  const shop = await localShop(responses);
  const bloc = new LabelScanResultsBloc();
  const fetch = new LabelScanResultsEventFetch(matchesOf(labels));
  await statesAfter(bloc, fetch);
  const found = () => bloc.products.value?.map(({ urlString }) => urlString);
  return { ...shop, bloc, fetch, found };
}

const [garnacha, shiraz, bacchus] = [
  'marisol-vega-garnacha-2023',
  'corrigal-and-daughter-shiraz-2022',
  'tom-ashdown-bacchus-2024',
];

test.each([
  ['several labels of one wine', [`${shiraz}_2`, bacchus, `${shiraz}_1_b`], [shiraz, bacchus]],
  [
    'a label that the shop doesn’t know, and one that it does',
    ['elsewhere_1', `${garnacha}_1`],
    [garnacha],
  ],
  ['only a label that the shop doesn’t know', ['elsewhere_1'], []],
])("lists each of the shop's wines once after a scan of %s", async (_, labels, expected) => {
  const { found, reports } = await results(labels);
  expect([found(), reports]).toEqual([expected, []]);
});

test('reloads all wines on "Retry", and ignores stale responses to the first attempt', async () => {
  const { responses, bloc, fetch, found, holdResponses } = await results([garnacha, shiraz]);
  responses[`GET wines/${garnacha}`] = noResponse;
  const release = holdResponses(`GET wines/${shiraz}`);
  bloc.emitEvent(fetch);
  await settled();
  delete responses[`GET wines/${garnacha}`];
  bloc.emitEvent(fetch);
  await settled();
  await release(1);
  expect(found()).toEqual([garnacha, shiraz]);
  await release(0);
  expect(found()).toEqual([garnacha, shiraz]);
});

test('offers other wines by the makers of the scanned wines, but not the scanned wines themselves', async () => {
  const { responses, bloc, calls } = await results([garnacha, shiraz, 'wine-without-maker']);
  const more = () => statesAfter(bloc, new LabelScanResultsEventFetchAlternates());
  const makers = ['GET winemaker/marisol-vega', 'GET winemaker/neil-corrigal'];
  for (const maker of makers) responses[maker] = noResponse;
  await more();
  expect(bloc.makerProducts.value).toBeUndefined();

  for (const maker of makers) delete responses[maker];
  await more();
  const offered = bloc.makerProducts.value!.map(({ maker, products }) => [
    maker.urlString,
    products.length > 0,
  ]);
  expect(offered).toEqual([
    ['marisol-vega', true],
    ['neil-corrigal', true],
  ]);
  const urls = bloc.makerProducts.value!.flatMap(({ products }) =>
    products.map((each) => each.urlString),
  );
  expect(urls).not.toContain(garnacha);
  expect(calls.filter((call) => call.startsWith('GET winemaker'))).toHaveLength(4);
});
