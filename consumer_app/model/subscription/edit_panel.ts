import type { SubscriptionWinesResponse } from './subscription_wines_response';

export type SettingName = 'address' | 'card' | 'bottles' | 'frequency' | 'priceRange';

export interface EditPanel {
  readonly panel:
    | 'address'
    | 'card'
    | 'quantity'
    | 'quantityAndCaseSplit'
    | 'frequency'
    | 'pricePoint';
  /** If true, warn the customer before you open the panel: a change then only applies to later cases. */
  readonly isTooLateForNextCase: boolean;
}

/** The value of `frequency` if the subscription's pricing describes the frequency in words. */
export const frequencyInWords = -99;

/** Returns the panel in which the customer can change a setting. `undefined` if the setting can't be changed now. */
export function editPanelFor(
  name: SettingName,
  winesResponse: SubscriptionWinesResponse,
): EditPanel | undefined {
  const {
    caseLocked,
    casePending,
    caseVisible,
    customerSubscription,
    subscription: offer,
  } = winesResponse;
  const { frequency, isStelvo, isWineCellaro } = customerSubscription ?? {};
  const quantities = offer?.subscriptionNumberOfProducts ?? [];
  if (casePending) return undefined;
  // A new address or card applies to the next case until the case is locked. Changes of other settings only affect it
  // until the shop has assembled it.
  const isCaseAssembled = caseLocked || caseVisible;
  switch (name) {
    case 'address':
    case 'card':
      return { panel: name, isTooLateForNextCase: caseLocked };
    case 'bottles': {
      const panel = isWineCellaro ? 'quantityAndCaseSplit' : 'quantity';
      return quantities.length > 1 ? { panel, isTooLateForNextCase: isCaseAssembled } : undefined;
    }
    case 'frequency': {
      const isFixed = isStelvo || frequency === frequencyInWords;
      return isFixed ? undefined : { panel: 'frequency', isTooLateForNextCase: isCaseAssembled };
    }
    case 'priceRange':
      return isWineCellaro
        ? { panel: 'pricePoint', isTooLateForNextCase: isCaseAssembled }
        : undefined;
  }
}
