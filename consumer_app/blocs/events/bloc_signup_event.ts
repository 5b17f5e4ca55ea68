import type { SubscriptionProduct } from '../../model/subscription/subscription_product';
import type { SubscriptionUpsellProduct } from '../../model/subscription/subscription_upsell_product';
import { BlocEvent } from '../bloc_event_state_base';

interface SignupValues {
  readonly productId?: number | undefined;
  readonly productFamilyId?: number | undefined;
  /**
   * The id of the first case, which the shop has assembled for this customer. If missing, the sign-up orders no first
   * case.
   */
  readonly dynamicCaseProductId?: number | undefined;
  readonly subscriptionId?: number | undefined;
  readonly subscriptionProduct?: SubscriptionProduct;
  readonly subscriptionUpsellProduct?: SubscriptionUpsellProduct;
  /** The number of months between two cases, or `frequencyInWords` if the pricing describes the frequency in words. */
  readonly frequency?: number | undefined;
  readonly productIdentifierTypeId?: number | undefined;
  readonly pricePointId?: number | undefined;
  readonly addressId?: number | undefined;
  readonly cardId?: number | undefined;
  /** Set to load the next case of the new subscription after the sign-up. */
  readonly fetchSubscription?: boolean;
  /** HTTP status codes of refusals for which the view shows its own error, instead of the usual dialog. */
  readonly allowedStatusCodes?: readonly number[];
}

/** Signs the customer up to a subscription. Idempotent: a retry after a lost response doesn't sign up twice. */
export class SubscriptionEventPostSubscription extends BlocEvent {
  protected readonly _kind = 'postSubscription';

  constructor(
    readonly quantity: number,
    readonly values: SignupValues,
  ) {
    super();
  }

  /** The id of the shop's offer, not of the customer's own subscription. */
  get offerId(): number | undefined {
    const { subscriptionId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (
      subscriptionId ??
      subscriptionProduct?.subscriptionId ??
      subscriptionUpsellProduct?.subscriptionId
    );
  }

  /**
   * The id of the product family that the customer subscribes to, such as all vintages of a wine. `undefined` if the
   * subscription isn't for a single product family.
   */
  get productIdentifier(): number | undefined {
    const { productFamilyId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (
      productFamilyId ??
      subscriptionProduct?.productIdentifier ??
      subscriptionUpsellProduct?.productIdentifier
    );
  }

  /** True if the sign-up is a reservation: of each new vintage of a wine, or of each case of a club. */
  get isReservation(): boolean {
    const { productId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (productId ?? subscriptionProduct ?? subscriptionUpsellProduct) !== undefined;
  }
}

/** Checks whether a sign-up whose response was lost has succeeded. */
export class SubscriptionEventCheckSignup extends BlocEvent {
  protected readonly _kind = 'checkSignup';
}
