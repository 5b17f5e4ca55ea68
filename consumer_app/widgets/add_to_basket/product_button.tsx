import type { Customer } from '../../model/customer';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { isForCustomer } from '../../model/product/is_for_customer';
import { Product } from '../../model/product/product';
import { strings } from '../../services/string_service';
import { useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { AddToBasketButton } from './add_to_basket_button';
import type { AddToBasketButtonProps } from './add_to_basket_button';

/** What a customer can do about a product, or why they can do nothing. */
export type ProductOffer = 'basket' | 'reservation' | 'soldOut' | 'membersOnly';

export function offerOf(product: AbstractProduct, customer: Customer | undefined): ProductOffer {
  const isForThem = isForCustomer(product, customer);
  if (product.isInStock) return isForThem ? 'basket' : 'membersOnly';
  const nextVintages = product instanceof Product ? product.mobileSubscriptionProducts : undefined;
  return isForThem && nextVintages?.length ? 'reservation' : 'soldOut';
}

export type ProductButtonProps = Omit<AddToBasketButtonProps, 'unavailable'>;

/**
 * The button of a product, wherever the product stands: on a card, on a shelf, at the foot of its page. What
 * else can be done with one gets its own button here.
 */
export function ProductButton(button: ProductButtonProps) {
  const customer = useProvider(customerProvider);
  const { product } = button;
  const reasons: Record<ProductOffer, string | undefined> = {
    basket: undefined,
    // The next vintage can't be reserved yet.
    reservation: strings.tags.outOfStock,
    soldOut: strings.tags.outOfStock,
    membersOnly: strings.product.sorvinExclusive,
  };
  return <AddToBasketButton {...button} unavailable={reasons[offerOf(product, customer)]} />;
}
