import type { CartItem } from '../../model/checkout/cart_item';
import { Address } from '../../model/checkout/address';
import type { Product } from '../../model/product/product';
import type { GetSubscriptionResponse } from '../../model/subscription/get_subscription_response';
import type { Subscription } from '../../model/subscription/subscription';
import { SubscriptionCode } from '../../model/subscription/subscription_code';
import type { SubscriptionProduct } from '../../model/subscription/subscription_product';
import type { SubscriptionUpsellProduct } from '../../model/subscription/subscription_upsell_product';
import { AddressService } from '../../services/address_service';
import { silent } from '../../services/http/back_end_call';
import { OrderConfRuleType } from '../../services/order_conf/order_conf_rule';
import type { OrderConfRule } from '../../services/order_conf/order_conf_rule';
import { SorvinPaymentService } from '../../services/sorvin_payment_service';
import { SubscriptionService } from '../../services/subscription_service';
import { caseClubLetters } from '../../strings/uk/case_club_letters';
import type { Caller } from '../bloc_event_state_base';

/** An offer to reserve each new vintage of a wine that was just ordered. The back end calls such a reservation SVO. */
export interface SvoOffer {
  readonly type: OrderConfRuleType.SvoUpsell;
  readonly product: Product;
  readonly terms: SubscriptionProduct;
  /** How many bottles of the wine were in the order. */
  readonly quantity: number | undefined;
  readonly details: GetSubscriptionResponse;
}

/** An offer to subscribe to the club whose case the customer has just ordered. */
export interface CaseSvoOffer {
  readonly type: OrderConfRuleType.CaseSvoUpsell;
  readonly upsellProduct: SubscriptionUpsellProduct;
  readonly isForMembers: boolean;
}

export interface WineCellaroOffer {
  readonly type: OrderConfRuleType.WineCellaroUpsell;
  readonly subscription: Subscription;
  /** The customer's addresses to which the subscription can be delivered. */
  readonly addresses: readonly Address[];
  /** The preselected address, out of `addresses`. */
  readonly address: Address;
}

/** A suggestion to raise the monthly payment of a member. The back end calls members Sorvins. */
export interface SorvinPaymentOffer {
  readonly type: OrderConfRuleType.IncreaseSorvinPaymentAmount;
  readonly oldAmount: number;
  readonly newAmount: number;
}

/** What the app offers after an order, with the data that the page of the offer shows. */
export type OrderOffer = SvoOffer | CaseSvoOffer | WineCellaroOffer | SorvinPaymentOffer;

/**
 * Loads an offer. Returns `undefined` if it doesn't apply, for example because the customer already has the
 * subscription. Also returns `undefined` if a request fails: a customer who has just paid sees no error.
 */
export async function prepareOffer(
  rule: OrderConfRule,
  cartItems: readonly CartItem[],
  caller: Caller,
): Promise<OrderOffer | undefined> {
  switch (rule.type) {
    case OrderConfRuleType.SvoUpsell: {
      const { product, subscription: terms } = rule;
      if (!product || !terms || terms.isCustomerSubscribed) return undefined;
      const details = await SubscriptionService.instance().fetchSubscriptionById(
        terms.productIdentifier,
        product.id,
        terms.subscriptionId,
        caller,
        silent,
      );
      const quantity = quantityOf(product, cartItems);
      return details && { type: rule.type, product, terms, quantity, details };
    }
    case OrderConfRuleType.CaseSvoUpsell:
      return prepareClub(rule.upsellProduct, caller);
    case OrderConfRuleType.WineCellaroUpsell:
      return prepareWineCellaro(caller);
    case OrderConfRuleType.IncreaseSorvinPaymentAmount: {
      const [newAmount] = rule.amounts;
      const details = await SorvinPaymentService.instance().fetchSorvinDetails(caller, silent);
      const oldAmount = details?.paymentAmount;
      const isIncrease =
        oldAmount !== undefined && newAmount !== undefined && newAmount > oldAmount;
      return isIncrease ? { type: rule.type, oldAmount, newAmount } : undefined;
    }
    default:
      return undefined;
  }
}

async function prepareWineCellaro(caller: Caller): Promise<WineCellaroOffer | undefined> {
  const code = SubscriptionCode.WineCellaro;
  const [subscription, allAddresses = []] = await Promise.all([
    SubscriptionService.instance().fetchSubscriptionByCode(code, caller, silent),
    AddressService.instance().fetchAddresses(true, caller, silent),
  ]);
  if (!subscription || subscription.isCustomerSubscribed) return undefined;
  const addresses = allAddresses.filter(
    (each) => subscription.defaultQuantity(each) && subscription.defaultFrequency(each),
  );
  const address = Address.forSubscription(addresses);
  const type = OrderConfRuleType.WineCellaroUpsell;
  return address && { type, subscription, addresses, address };
}

async function prepareClub(
  upsellProduct: SubscriptionUpsellProduct,
  caller: Caller,
): Promise<CaseSvoOffer | undefined> {
  const type = OrderConfRuleType.CaseSvoUpsell;
  const code = caseClubLetters[upsellProduct.upsellTemplate].subscriptionCode;
  if (!code) return { type, upsellProduct, isForMembers: false };
  const service = SubscriptionService.instance();
  const subscription = await service.fetchSubscriptionByCode(code, caller, silent);
  if (!subscription || subscription.isCustomerSubscribed) return undefined;
  // Use the subscription's id from the back end. The id that the editors have entered may be that of an earlier year.
  const { id: subscriptionId = upsellProduct.subscriptionId, subscriptionAttributes } =
    subscription;
  const isForMembers = subscriptionAttributes?.sorvinOnly ?? false;
  return { type, upsellProduct: { ...upsellProduct, subscriptionId }, isForMembers };
}

function quantityOf(product: Product, cartItems: readonly CartItem[]): number | undefined {
  const lines = cartItems.filter(
    ({ productId }) => productId !== undefined && productId === product.id,
  );
  if (lines.length === 0) return undefined;
  return lines.reduce((sum, { quantity = 0 }) => sum + quantity, 0);
}
