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
  /** True if it is too late to change this setting for the next case. Warn the customer before you open the panel. */
  readonly isCaseLocked: boolean;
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
  // True once the number of bottles and the price range of the next case are final. Its address and card can still
  // change until the case is locked.
  const isCaseMade = caseLocked || caseVisible;
  switch (name) {
    case 'address':
    case 'card':
      return { panel: name, isCaseLocked: caseLocked };
    case 'bottles': {
      const panel = isWineCellaro ? 'quantityAndCaseSplit' : 'quantity';
      return quantities.length > 1 ? { panel, isCaseLocked: isCaseMade } : undefined;
    }
    case 'frequency': {
      const isFixed = isStelvo || frequency === frequencyInWords;
      return isFixed ? undefined : { panel: 'frequency', isCaseLocked: isCaseMade };
    }
    case 'priceRange':
      return isWineCellaro ? { panel: 'pricePoint', isCaseLocked: isCaseMade } : undefined;
  }
}
