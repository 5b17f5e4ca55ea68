import type { SubscriptionProduct } from '../../model/subscription/subscription_product';
import type { SubscriptionUpsellProduct } from '../../model/subscription/subscription_upsell_product';
import { BlocEvent } from '../bloc_event_state_base';

interface SignupValues {
  readonly productId?: number | undefined;
  readonly productFamilyId?: number | undefined;
  /** The product that stands for a first case. Without it none is sent. */
  readonly dynamicCaseProductId?: number | undefined;
  readonly subscriptionId?: number | undefined;
  readonly subscriptionProduct?: SubscriptionProduct;
  readonly subscriptionUpsellProduct?: SubscriptionUpsellProduct;
  /** In months. */
  readonly frequency?: number | undefined;
  readonly productIdentifierTypeId?: number | undefined;
  readonly pricePointId?: number | undefined;
  readonly addressId?: number | undefined;
  readonly cardId?: number | undefined;
  /** Loads the next case of the new subscription, too. */
  readonly fetchSubscription?: boolean;
  /** Refusals that the view tells by itself. */
  readonly allowedStatusCodes?: readonly number[];
}

/** Signs the customer up to a subscription, once. */
export class SubscriptionEventPostSubscription extends BlocEvent {
  protected readonly _kind = 'postSubscription';

  constructor(
    readonly quantity: number,
    readonly values: SignupValues,
  ) {
    super();
  }

  /** What is offered to everybody, not the customer's own subscription. */
  get offerId(): number | undefined {
    const { subscriptionId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (
      subscriptionId ??
      subscriptionProduct?.subscriptionId ??
      subscriptionUpsellProduct?.subscriptionId
    );
  }

  /** The family of what is sent, as far as the offer alone does not tell it. */
  get productIdentifier(): number | undefined {
    const { productFamilyId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (
      productFamilyId ??
      subscriptionProduct?.productIdentifier ??
      subscriptionUpsellProduct?.productIdentifier
    );
  }

  /** Whether it has a product put aside, be it a wine or the cases of a club. */
  get isReservation(): boolean {
    const { productId, subscriptionProduct, subscriptionUpsellProduct } = this.values;
    return (productId ?? subscriptionProduct ?? subscriptionUpsellProduct) !== undefined;
  }
}

/** Finds out what became of a sign-up that got no answer. */
export class SubscriptionEventCheckSignup extends BlocEvent {
  protected readonly _kind = 'checkSignup';
}
