import type { CreditCard } from '../../../model/cards/credit_card';
import type { Address } from '../../../model/checkout/address';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { SubscriptionFrequency } from '../../../model/subscription/subscription_frequency';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { fill } from '../../../strings_config';

const toldInWords = -99;

export interface Subscribed {
  readonly customerSubscription: CustomerSubscription;
  readonly winesResponse: SubscriptionWinesResponse;
  readonly addresses: readonly Address[];
  readonly cards: readonly CreditCard[];
}

export interface Setting {
  readonly name: 'address' | 'card' | 'bottles' | 'frequency' | 'priceRange';
  readonly value: string | undefined;
  readonly canBeEdited: boolean;
}

function frequencyOf(subscription: CustomerSubscription): string | undefined {
  const { frequency, isStelvo, subscriptionProductPricing } = subscription;
  if (isStelvo) return texts.vintage.toLowerCase();
  if (frequency === toldInWords) {
    return subscriptionProductPricing?.subscriptionProductMetadata?.frequencyPeriod;
  }
  return frequency === undefined
    ? undefined
    : SubscriptionFrequency.getFrequencyText(frequency, { lowercase: true });
}

const filled = (text: string, name: string, value: string | undefined) =>
  value === undefined ? undefined : fill(text, { [name]: value });

/**
 * What is settled about a subscription, and whether the customer can change it now. A case that is not skipped
 * can go elsewhere than those after it, and be paid by another card.
 */
export function settingsOf({ customerSubscription, winesResponse, addresses, cards }: Subscribed) {
  const { batchMembership, casePending, caseSkipped, subscription: offer } = winesResponse;
  const { creditCardId, frequency, isStelvo, isWineCellaro, quantity, shipAddressId } =
    customerSubscription;
  const ofNextCase = [batchMembership?.shippingAddressId, batchMembership?.creditCardId];
  const ofAllCases = [shipAddressId, creditCardId];
  const [first, second] = caseSkipped ? [ofAllCases, ofNextCase] : [ofNextCase, ofAllCases];
  const [addressId, cardId] = first.map((id, index) => id ?? second[index]);
  const { bottleQuantity = quantity } =
    customerSubscription.subscriptionProductPricing?.subscriptionProductMetadata ?? {};

  const settings: Setting[] = [
    {
      name: 'address',
      value: addresses.find(({ id }) => id === addressId)?.singleLine,
      canBeEdited: true,
    },
    {
      name: 'card',
      value: filled(
        texts.cardEnding,
        'lastFourDigits',
        cards.find(({ id }) => id === cardId)?.lastDigits,
      ),
      canBeEdited: true,
    },
    {
      name: 'bottles',
      value: bottleQuantity?.toString(),
      canBeEdited: (offer?.subscriptionNumberOfProducts?.length ?? 0) > 1,
    },
    {
      name: 'frequency',
      value: filled(texts.every, 'frequency', frequencyOf(customerSubscription)),
      canBeEdited: !isStelvo && frequency !== toldInWords,
    },
    {
      name: 'priceRange',
      value: isWineCellaro ? customerSubscription.selectedPricePoint?.description : undefined,
      canBeEdited: true,
    },
  ];
  return settings
    .filter(({ value }) => value !== undefined)
    .map((setting) => ({ ...setting, canBeEdited: setting.canBeEdited && !casePending }));
}
