import type { CreditCard } from '../../../model/cards/credit_card';
import type { Address } from '../../../model/checkout/address';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { SubscriptionFrequency } from '../../../model/subscription/subscription_frequency';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { frequencyInWords, editPanelFor } from '../../../model/subscription/edit_panel';
import type { SettingName, EditPanel } from '../../../model/subscription/edit_panel';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { fillKnown } from '../../../shared/fill';

export interface SubscriptionDetails {
  readonly customerSubscription: CustomerSubscription;
  readonly winesResponse: SubscriptionWinesResponse;
  readonly addresses: readonly Address[];
  readonly cards: readonly CreditCard[];
}

export interface Setting {
  readonly name: SettingName;
  readonly value: string | undefined;
  /** The panel in which the customer changes the setting. `undefined` if the setting can't be changed now. */
  readonly editPanelFor?: EditPanel | undefined;
}

function frequencyOf(subscription: CustomerSubscription): string | undefined {
  const { frequency, isStelvo, subscriptionProductPricing } = subscription;
  if (isStelvo) return texts.vintage.toLowerCase();
  if (frequency === frequencyInWords) {
    return subscriptionProductPricing?.subscriptionProductMetadata?.frequencyPeriod;
  }
  return frequency === undefined
    ? undefined
    : SubscriptionFrequency.getFrequencyText(frequency, { lowercase: true });
}

/**
 * Returns the settings of a subscription, and how the customer can change each of them now. Includes the address and
 * the card of the next case or, if that case is skipped, of the later cases.
 */
export function settingsOf({
  customerSubscription,
  winesResponse,
  addresses,
  cards,
}: SubscriptionDetails) {
  const { batchMembership, caseSkipped } = winesResponse;
  const { creditCardId, isWineCellaro, quantity, shipAddressId } = customerSubscription;
  const ofNextCase = [batchMembership?.shippingAddressId, batchMembership?.creditCardId];
  const ofAllCases = [shipAddressId, creditCardId];
  const [preferredIds, fallbackIds] = caseSkipped
    ? [ofAllCases, ofNextCase]
    : [ofNextCase, ofAllCases];
  const [addressId, cardId] = preferredIds.map((id, index) => id ?? fallbackIds[index]);
  const { bottleQuantity = quantity } =
    customerSubscription.subscriptionProductPricing?.subscriptionProductMetadata ?? {};

  const settings: Setting[] = [
    {
      name: 'address',
      value: addresses.find(({ id }) => id === addressId)?.singleLine,
    },
    {
      name: 'card',
      value: fillKnown(texts.cardEnding, {
        lastFourDigits: cards.find(({ id }) => id === cardId)?.lastDigits,
      }),
    },
    {
      name: 'bottles',
      value: bottleQuantity?.toString(),
    },
    {
      name: 'frequency',
      value: fillKnown(texts.every, { frequency: frequencyOf(customerSubscription) }),
    },
    {
      name: 'priceRange',
      value: isWineCellaro ? customerSubscription.selectedPricePoint?.description : undefined,
    },
  ];
  return settings
    .filter(({ value }) => value !== undefined)
    .map((setting) => ({ ...setting, editPanelFor: editPanelFor(setting.name, winesResponse) }));
}
