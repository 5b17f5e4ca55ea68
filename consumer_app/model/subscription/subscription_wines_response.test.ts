import { productionConfig } from '../../app_config';
import { FormatService } from '../../services/format_service';
import { RegionService } from '../../services/region_service';
import { WineStyle } from '../wine_profile/wine_style';
import { SubscriptionWinesResponse } from './subscription_wines_response';

beforeAll(() => {
  FormatService.create(() => productionConfig.region);
  RegionService.create(() => productionConfig);
});

const day = (month: number, date: number) => new Date(2024, month - 1, date, 12).getTime();
const range = {
  estimatedDeliveryRangeFrom: day(3, 1),
  estimatedDeliveryRangeTo: day(3, 9),
};
const inWords = (nextBatchDate: string, successiveBatchDate = ' ') => ({
  subscriptionProductPricing: {
    subscriptionProductMetadata: { nextBatchDate, successiveBatchDate },
  },
});
const club = { subscriptionName: 'The Brasko Twelve' };
const cellaro = { subscriptionName: 'WineCellaro' };
const month = { nextOrderDueDate: day(4, 20) };

test.each<[string, object, object | undefined, string | undefined, string | undefined]>([
  [
    'a range',
    club,
    { batchRun: range },
    'Next case: 01 Mar 24 - 09 Mar 24',
    '1 March 2024 - 9 March 2024',
  ],
  [
    'half a range',
    { ...club, ...month },
    { batchRun: { estimatedDeliveryRangeTo: day(3, 9) } },
    'Next case: April 2024',
    'April 2024',
  ],
  [
    'a postponed case',
    club,
    { batchRun: range, postponeDate: day(5, 2) },
    'Next case: 2 May 2024',
    '2 May 2024',
  ],
  [
    'a month',
    { ...club, ...month, ...inWords('Spring') },
    undefined,
    'Next case: April 2024',
    'April 2024',
  ],
  ['words', { ...club, ...inWords(' Spring') }, undefined, 'Next case:  Spring', ' Spring'],
  ['blank words', { ...club, ...inWords('  ') }, undefined, undefined, undefined],
  [
    'a skipped case',
    { ...club, ...month, ...inWords('Spring', 'Summer') },
    { statusCode: 'S' },
    'Next case: Summer',
    'Summer',
  ],
  [
    'a case that is not skipped',
    { ...club, ...inWords('Spring', 'Summer') },
    {},
    'Next case: Spring',
    'Spring',
  ],
  [
    'Wine Cellaro in a month',
    { ...cellaro, ...month },
    {},
    'Next case: end of April 2024',
    'April 2024',
  ],
  [
    'Wine Cellaro in a range',
    { ...cellaro, ...month },
    { batchRun: range },
    'Next case: 01 Mar 24 - 09 Mar 24',
    '1 March 2024 - 9 March 2024',
  ],
  [
    'Wine Cellaro, postponed',
    cellaro,
    { postponeDate: day(5, 2) },
    'Next case: end of 2 May 2024',
    '2 May 2024',
  ],
])(
  'formats the date of the next case: %s',
  (_, customerSubscription, batchMembership, short, long) => {
    const response = SubscriptionWinesResponse.fromJson({ customerSubscription, batchMembership });
    expect([response.friendlyNextCaseText, response.formattedNextOrderDueDate]).toEqual([
      short,
      long,
    ]);
  },
);

test.each<[string, object, string[]]>([
  ['nothing known', {}, ['skip']],
  ['visible, with dates', { state: 'VISIBLE', dates: [1] }, ['skip', 'postpone']],
  ['visible, without dates', { state: 'VISIBLE', dates: [] }, ['skip']],
  [
    'visible, but the offer forbids postponing',
    { state: 'VISIBLE', dates: [1], allowed: false },
    ['skip'],
  ],
  ['postponed', { state: 'VISIBLE', dates: [1], letter: 'P' }, ['postpone']],
  ['skipped by its status letter', { state: 'PENDING', dates: [1], letter: 'S' }, ['unskip']],
  ['skipped by its `skipped` flag', { skipped: true }, ['unskip']],
  ['skipped and visible', { state: 'VISIBLE', dates: [1], skipped: true }, []],
  ['locked', { state: 'LOCKED', dates: [1] }, []],
])(
  'returns whether the next case can be skipped, postponed or restored: %s',
  (_, nextCase, expected) => {
    const { allowed: allowPostpone = true, ...next } = nextCase as {
      state?: string;
      dates?: number[];
      letter?: string;
      skipped?: boolean;
      allowed?: boolean;
    };
    const response = SubscriptionWinesResponse.fromJson({
      batchMembership: {
        batchRun: { casesStatusCode: next.state },
        postponeDates: next.dates,
        statusCode: next.letter,
      },
      customerSubscription: { skipped: next.skipped },
      subscription: { subscriptionAttributes: { allowPostpone } },
    });
    const possible = {
      skip: response.canSkipSubscription,
      postpone: response.canPostponeSubscription,
      unskip: response.canUnskipSubscription,
    };
    expect(Object.entries(possible).flatMap(([name, can]) => (can ? name : []))).toEqual(expected);
  },
);

test('counts the bottles of a case by style, including those in a smaller case inside it', () => {
  const red = { wineStyle: 'Fruity Red' };
  const white = { name: 'Verdejo', wineStyle: 'Crisp White' };
  const response = SubscriptionWinesResponse.fromJson({
    batchCase: {
      batchCaseLines: [
        { product: white, caseContents: [{ product: red, quantity: 12 }, { quantity: 1 }] },
        { product: white, caseContents: [], free: true },
        { product: red, quantity: 2 },
        { quantity: 5 },
      ],
    },
  });
  expect([...response.buildCaseOverview()!]).toEqual([
    [WineStyle.FruityRed, 14],
    [undefined, 1],
    [WineStyle.CrispWhite, 1],
  ]);
  expect(response.freeBottle?.name).toBe('Verdejo');
});
