import type { CustomerSubscription } from './customer_subscription';

/** True if a chosen value differs from the current one. Ignores values that are `undefined`. */
export const isChanged = (now: object, chosen: object): boolean =>
  Object.entries(chosen).some(
    ([name, value]) => value !== undefined && value !== (now as Record<string, unknown>)[name],
  );

/**
 * Returns the chosen values that are not saved yet. Don't send the saved ones again: they may have been changed
 * elsewhere since, and the request would undo that.
 */
export const withoutSaved = <T extends object>(chosen: T, saved: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(chosen).filter(([name, value]) => saved[name as keyof T] !== value),
  ) as Partial<T>;

export type CaseBuilderPreference = 'mixMyOwn' | 'surpriseMe';

export interface CaseMix {
  /** True if the page lets the customer change the number of bottles, and not only the mix of wines. */
  readonly editsQuantity: boolean;
  readonly offersSurprise: boolean;
  readonly preference: CaseBuilderPreference;
  readonly quantity: number | undefined;
  /** The subscription with the unsaved mix on the screen. */
  readonly edited: CustomerSubscription;
}

/** True if the number of bottles and their mix can be saved. */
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
  /** The values on the screen before the customer changed any. */
  readonly now: DeliveryIds;
  readonly picked: DeliveryIds;
  /** The values for the next case, if it has been assembled. */
  readonly ofNextCase?: DeliveryIds | undefined;
  /** The values for all cases. Only set if the customer can choose between all cases and the next one. */
  readonly ofAllCases?: DeliveryIds | undefined;
  readonly isForAll: boolean;
  /** The value of `isForAll` at the latest save. */
  readonly wasForAll: boolean;
  /** True from when the back end refuses the address until the customer picks another one. */
  readonly isRefused: boolean;
}

/** True if the chosen address and payment can be saved. */
export function canSaveDelivery(edit: DeliveryEdit): boolean {
  const { isForAll, isRefused, now, ofAllCases = now, ofNextCase = now, picked, wasForAll } = edit;
  if (isRefused) return false;
  // True if the next case differs from the others, and "all cases" is chosen. Its values can then be saved for all
  // cases.
  const isToSpread = isForAll && isChanged(now, ofAllCases);
  const isNew = isChanged(now, picked) || isChanged(ofNextCase, picked);
  return isNew || isForAll !== wasForAll || isToSpread;
}
