import type { SubscriptionWinesResponse } from './subscription_wines_response';

export type SettingName = 'address' | 'card' | 'bottles' | 'frequency' | 'priceRange';

export interface WayToEdit {
  readonly panel:
    | 'address'
    | 'card'
    | 'quantity'
    | 'quantityAndCaseSplit'
    | 'frequency'
    | 'pricePoint';
  /** The next case stays as it is. The customer has to hear that first. */
  readonly isCaseLocked: boolean;
}

/** The frequency of a subscription whose pricing names its period. */
export const toldInWords = -99;

/** How the customer can change a setting now, if at all. */
export function wayToEdit(
  name: SettingName,
  winesResponse: SubscriptionWinesResponse,
): WayToEdit | undefined {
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
  // A case that can be seen still goes where the customer likes, but its bottles have been chosen.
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
      const isFixed = isStelvo || frequency === toldInWords;
      return isFixed ? undefined : { panel: 'frequency', isCaseLocked: isCaseMade };
    }
    case 'priceRange':
      return isWineCellaro ? { panel: 'pricePoint', isCaseLocked: isCaseMade } : undefined;
  }
}
