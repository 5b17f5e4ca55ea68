import type { CustomerSubscription } from './customer_subscription';

/** Whether something was chosen that is not so already. */
export const isChanged = (now: object, chosen: object): boolean =>
  Object.entries(chosen).some(
    ([name, value]) => value !== undefined && value !== (now as Record<string, unknown>)[name],
  );

/** What was saved can change elsewhere since, and must not come back with the next choice. */
export const withoutSaved = <T extends object>(chosen: T, saved: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(chosen).filter(([name, value]) => saved[name as keyof T] !== value),
  ) as Partial<T>;

export type CaseBuilderPreference = 'mixMyOwn' | 'surpriseMe';

export interface CaseMix {
  /** The customer came to change how many bottles there are, not only their mix. */
  readonly editsQuantity: boolean;
  readonly offersSurprise: boolean;
  readonly preference: CaseBuilderPreference;
  readonly quantity: number | undefined;
  /** With the mix as the customer has it on the screen. */
  readonly edited: CustomerSubscription;
}

/** Whether the number of bottles and their mix can be saved. */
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
  /** What the customer read before they picked anything. */
  readonly now: DeliveryIds;
  readonly picked: DeliveryIds;
  /** What holds for the next case, where that has been made up. */
  readonly ofNextCase?: DeliveryIds | undefined;
  /** What holds for all cases, where the customer can choose between these and the next one alone. */
  readonly ofAllCases?: DeliveryIds | undefined;
  readonly isForAll: boolean;
  /** As the latest save had it. */
  readonly wasForAll: boolean;
  /** The back end has refused the address, and no other one was picked since. */
  readonly isRefused: boolean;
}

/** Whether the place and the payment of deliveries can be saved. */
export function canSaveDelivery(edit: DeliveryEdit): boolean {
  const { isForAll, isRefused, now, ofAllCases = now, ofNextCase = now, picked, wasForAll } = edit;
  if (isRefused) return false;
  // What holds for the next case only can be meant for all.
  const isToSpread = isForAll && isChanged(now, ofAllCases);
  const isNew = isChanged(now, picked) || isChanged(ofNextCase, picked);
  return isNew || isForAll !== wasForAll || isToSpread;
}
