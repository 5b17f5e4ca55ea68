import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import type { CustomerSubscription } from '../subscriptions/customer_subscription.ts';
import { daysFromNow } from './dates.ts';
import { caseContents, productRecord } from './product_record.ts';
import { offerRecord, subscriptionRecord } from './subscription_record.ts';

export const cancellationReasons = [
  { id: 21, name: 'It’s too expensive' },
  { id: 22, name: 'I have too much wine' },
  { id: 23, name: 'The wines weren’t for me' },
  { id: 24, name: 'I’m moving house' },
];

/** Returns a subscription's record, with the record of its product. */
export function fullSubscriptionRecord(
  subscription: CustomerSubscription,
  customer: CustomerState,
  catalogue: Catalogue,
) {
  const item =
    subscription.itemUrl === undefined ? undefined : catalogue.byUrl(subscription.itemUrl);
  return {
    ...subscriptionRecord(subscription, item),
    mobileProduct: item && productRecord(item, customer),
  };
}

/** Returns the record of a subscription's next case. Customers can track its parcels at `websiteOrigin`. */
export function nextCaseRecord(
  subscription: CustomerSubscription,
  customer: CustomerState,
  catalogue: Catalogue,
  websiteOrigin: string,
) {
  const { nextCase } = subscription;
  const { lines, parcels } = nextCase;
  return {
    batchMembership: nextCase.isUnplanned ? null : membership(subscription),
    batchCase: lines && {
      id: subscription.id * 10,
      statusCode: 'A',
      price: nextCase.price,
      batchCaseLines: lines.flatMap(({ url, quantity, isFree = false }) => {
        const item = catalogue.byUrl(url);
        if (!item) return [];
        return {
          product: productRecord(item, customer),
          caseContents:
            item.productType === 'case'
              ? caseContents(item, customer).map(({ product, quantity: count, type }) => ({
                  product,
                  quantity: count,
                  type,
                }))
              : [],
          quantity,
          free: isFree,
        };
      }),
    },
    orderTracking: parcels && {
      id: subscription.id * 10 + 1,
      customerId: customer.details.id,
      trackingStatus: 'out',
      trackingUrls: parcels.map((parcel) => `${websiteOrigin}/track/${parcel}`),
      hasMultipleConsignments: parcels.length > 1,
      targetDeliveryDate: daysFromNow(1),
    },
    customerSubscription: fullSubscriptionRecord(subscription, customer, catalogue),
    subscription: offerRecord(subscription.offer, customer),
    cancellationReasons: reasonsFor(subscription),
  };
}

function reasonsFor({ reasonsToCancel }: CustomerSubscription) {
  if (reasonsToCancel === 'missing') return undefined;
  return reasonsToCancel === 'none' ? [] : cancellationReasons;
}

function membership({
  billAddressId,
  creditCardId,
  nextCase,
  shipAddressId,
}: CustomerSubscription) {
  const { canBePostponedTo = [], postponedTo, state, statusCode } = nextCase;
  const arrivesIn = statusCode === 'S' ? undefined : nextCase.arrivesIn;
  const [from, to] = arrivesIn ?? [];
  return {
    batchRun: (state ?? arrivesIn) && {
      casesStatusCode: state,
      estimatedDeliveryRangeFrom: from === undefined ? null : daysFromNow(from),
      estimatedDeliveryRangeTo: to === undefined ? null : daysFromNow(to),
    },
    postponeDate: postponedTo === undefined ? null : daysFromNow(postponedTo),
    postponeDates: canBePostponedTo.map(daysFromNow),
    deliveryDateStart: from === undefined ? null : daysFromNow(from),
    statusCode: statusCode ?? 'A',
    shippingAddressId: nextCase.shippingAddressId ?? shipAddressId,
    billingAddressId: nextCase.billingAddressId ?? billAddressId ?? shipAddressId,
    creditCardId: nextCase.creditCardId ?? creditCardId,
  };
}
