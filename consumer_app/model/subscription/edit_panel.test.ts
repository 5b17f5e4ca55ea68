import { SubscriptionWinesResponse } from './subscription_wines_response';
import { editPanelFor } from './edit_panel';
import type { SettingName } from './edit_panel';

const settings: SettingName[] = ['address', 'card', 'bottles', 'frequency', 'priceRange'];

const kinds = {
  cellaro: { subscriptionName: 'WineCellaro', frequency: 2 },
  club: { subscriptionName: 'Brasko Twelve', frequency: 3 },
  clubWithPeriod: { subscriptionName: 'Vellara', frequency: -99 },
  stelvo: { subscriptionName: 'Stelvo', frequency: 12 },
};

/**
 * Returns the panel for each setting, or "-" if there is none. "!" marks a setting whose change no longer affects the
 * next case.
 */
function panels(kind: keyof typeof kinds, casesStatusCode?: string, quantities = [6, 12]) {
  const wines = SubscriptionWinesResponse.fromJson({
    customerSubscription: kinds[kind],
    batchMembership: { batchRun: { casesStatusCode } },
    subscription: { subscriptionNumberOfProducts: quantities.map((quantity) => ({ quantity })) },
  });
  return settings
    .map((name) => editPanelFor(name, wines))
    .map((editPanel) =>
      editPanel ? `${editPanel.isTooLateForNextCase ? '!' : ''}${editPanel.panel}` : '-',
    )
    .join(' ');
}

test.each([
  ['cellaro', undefined, 'address card quantityAndCaseSplit frequency pricePoint'],
  ['cellaro', 'VISIBLE', 'address card !quantityAndCaseSplit !frequency !pricePoint'],
  ['cellaro', 'LOCKED', '!address !card !quantityAndCaseSplit !frequency !pricePoint'],
  ['cellaro', 'PENDING', '- - - - -'],
  ['club', undefined, 'address card quantity frequency -'],
  ['club', 'VISIBLE', 'address card !quantity !frequency -'],
  ['clubWithPeriod', undefined, 'address card quantity - -'],
  ['stelvo', 'LOCKED', '!address !card !quantity - -'],
] as const)(
  'returns the panel for each setting of a subscription of the kind "%s" whose next case is %s',
  (kind, state, expected) => {
    expect(panels(kind, state)).toBe(expected);
  },
);

test('returns no panel for the number of bottles if the subscription offers only one number', () => {
  expect(panels('club', undefined, [6])).toBe('address card - frequency -');
});
