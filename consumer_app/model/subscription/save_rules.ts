import type { CustomerSubscription } from './customer_subscription';

/** True if any value in `chosen` differs from the one in `current`. Ignores values that are `undefined`. */
export const isChanged = (current: object, chosen: object): boolean =>
  Object.entries(chosen).some(
    ([name, value]) => value !== undefined && value !== (current as Record<string, unknown>)[name],
  );

/**
 * Returns the chosen values that differ from the saved ones. Send only these: an unchanged value could undo a change
 * that the customer has made on another device.
 */
export const changedValues = <T extends object>(chosen: T, saved: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(chosen).filter(([name, value]) => saved[name as keyof T] !== value),
  ) as Partial<T>;

export type CaseBuilderPreference = 'mixMyOwn' | 'surpriseMe';

export interface CaseMix {
  /** True if the page lets the customer change the number of bottles, and not only the mix of wines. */
  readonly editsQuantity: boolean;
  /** True if the page offers "Surprise me": the shop then chooses the wines. */
  readonly offersSurprise: boolean;
  readonly preference: CaseBuilderPreference;
  readonly quantity: number | undefined;
  /** The customer's subscription with the mix of wines that the screen shows, which may not be saved yet. */
  readonly edited: CustomerSubscription;
}

/**
 * True if the customer has changed the number of bottles or the mix, and the mix fills the case. After "Surprise me",
 * no mix is needed. If the page offers "Surprise me", a new mix isn't enough: the number of bottles must change, too.
 */
export function canSaveMix(saved: CustomerSubscription, mix: CaseMix): boolean {
  const { edited, editsQuantity, offersSurprise, preference, quantity = saved.quantity } = mix;
  const hasNewQuantity = quantity !== saved.quantity;
  if (!hasNewQuantity && offersSurprise) return false;
  if (hasNewQuantity && preference === 'surpriseMe') return true;
  if (!edited.getCaseSplitStatus(false, quantity).isComplete) return false;
  if (editsQuantity && hasNewQuantity) return true;
  return (edited.definedSplitTypes ?? []).some(
    (type) => edited.quantityForSplitType(type) !== saved.quantityForSplitType(type),
  );
}

interface DeliveryIds {
  readonly address?: number | undefined;
  readonly card?: number | undefined;
  readonly billingAddress?: number | undefined;
}

export interface DeliveryEdit {
  /** The current address and card, without the customer's unsaved changes. */
  readonly current: DeliveryIds;
  readonly chosen: DeliveryIds;
  /** The next case's own address and card. Only set while they can still be changed. */
  readonly ofNextCase?: DeliveryIds | undefined;
  /**
   * The address or card for all cases. Only set if the customer can choose whether to change all cases or only the next
   * one.
   */
  readonly ofAllCases?: DeliveryIds | undefined;
  readonly isForAll: boolean;
  /**
   * True if the latest save applied to all cases, or if the customer has not saved yet. False if it applied to only the
   * next case.
   */
  readonly wasSavedForAll: boolean;
  /** True if the back end has refused the address, and the customer hasn't picked another address or card since. */
  readonly isRefused: boolean;
}

/**
 * True if saving would change the address or the card, or if the customer has switched between the next case and all
 * cases. False if the back end has refused the address.
 */
export function canSaveDelivery(edit: DeliveryEdit): boolean {
  const {
    isForAll,
    isRefused,
    current,
    ofAllCases = current,
    ofNextCase = current,
    chosen,
    wasSavedForAll,
  } = edit;
  if (isRefused) return false;
  // True if saving would apply the next case's address or card to all cases, which still have another one.
  const extendsToAllCases = isForAll && isChanged(current, ofAllCases);
  const hasNewValue = isChanged(current, chosen) || isChanged(ofNextCase, chosen);
  return hasNewValue || isForAll !== wasSavedForAll || extendsToAllCases;
}
