import { CustomerSubscription } from './customer_subscription';
import { canSaveDelivery, canSaveMix, isChanged } from './save_rules';

const kinds = [{ id: 1 }, { id: 2 }];
const mixOf = (...bottles: number[]) =>
  CustomerSubscription.fromJson({
    quantity: 6,
    definedSplitTypes: kinds,
    customerSubscriptionDefinedSplitTypes: bottles.map((quantity, index) => ({
      quantity,
      definedSplitType: kinds[index],
    })),
  });

const [own, surprise] = ['mixMyOwn', 'surpriseMe'] as const;

describe('enables "Save changes" for the wines in a case of six only after a valid change', () => {
  test.each([
    ['tile', [4, 2], [4, 2], 6, own, false, false],
    ['tile', [4, 2], [3, 3], 6, own, false, true],
    ['tile', [4, 2], [5, 2], 6, own, false, false],
    ['row', [4, 2], [4, 2], 6, own, false, false],
    ['row', [4, 2], [4, 2], 12, own, false, false],
    ['row', [4, 2], [8, 4], 12, own, false, true],
    ['row', [], [], 6, surprise, true, false],
    ['row', [], [], 12, surprise, true, true],
    ['row', [], [6, 0], 12, own, true, false],
    ['row', [], [6, 6], 12, own, true, true],
  ] as const)(
    'returns whether the mix can be saved: sheet opened by a %s, saved mix %j, new mix %j, case of %i, choice "%s", surprise offered %s, result %s',
    (openedBy, saved, shown, quantity, preference, offersSurprise, canSave) => {
      const edited = mixOf(...shown);
      const mix = {
        edited,
        editsQuantity: openedBy === 'row',
        offersSurprise,
        preference,
        quantity,
      };
      expect(canSaveMix(mixOf(...saved), mix)).toBe(canSave);
    },
  );
});

describe('the address and card of a subscription', () => {
  const usual = {
    current: { address: 1, card: 5 },
    chosen: {},
    isForAll: true,
    wasSavedForAll: true,
  };
  test.each([
    ['nothing', {}, false],
    ['the same address again', { chosen: { address: 1 } }, false],
    ['another address', { chosen: { address: 2 } }, true],
    ['to apply the same values to the next case only', { isForAll: false }, true],
    ['to apply the address of the next case to all cases', { ofAllCases: { address: 3 } }, true],
    [
      'to apply an address to all cases that already have it',
      { ofAllCases: { address: 1 } },
      false,
    ],
    [
      'an address that the back end has refused',
      { chosen: { address: 2 }, isRefused: true },
      false,
    ],
  ])(
    'enables "Save changes" only after a valid change: the customer chooses %s',
    (_, edit, canSave) => {
      expect(canSaveDelivery({ ...usual, isRefused: false, ...edit })).toBe(canSave);
    },
  );
});

test('treats missing, `undefined` and identical values as unchanged', () => {
  const current = { frequency: 2 };
  const choices = [{}, { frequency: undefined }, { frequency: 2 }, { frequency: 3 }];
  expect(choices.map((chosen) => isChanged(current, chosen))).toEqual([false, false, false, true]);
});
