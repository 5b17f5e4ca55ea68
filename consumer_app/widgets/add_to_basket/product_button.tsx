import { StyleSheet } from 'react-native';
import type { Customer } from '../../model/customer';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { isForCustomer } from '../../model/product/is_for_customer';
import { Product } from '../../model/product/product';
import { quantitiesToReserve, initialQuantity } from '../../model/subscription/reservable';
import { strings } from '../../services/string_service';
import { useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { ReserveButton } from '../reservation/reserve_button';
import { useReservation } from '../reservation/use_reservation';
import { ButtonSize } from '../ui_library/buttons/button_enums';
import { AddToBasketButton, AddToBasketButtonType } from './add_to_basket_button';
import type { AddToBasketButtonProps } from './add_to_basket_button';

/** What a product's button does, or why it is disabled. */
export type ProductOffer = 'basket' | 'reservation' | 'soldOut' | 'membersOnly';

export function offerOf(product: AbstractProduct, customer: Customer | undefined): ProductOffer {
  const isEligible = isForCustomer(product, customer);
  if (product.isInStock) return isEligible ? 'basket' : 'membersOnly';
  const canReserve = product instanceof Product && quantitiesToReserve(product).length > 0;
  return isEligible && canReserve ? 'reservation' : 'soldOut';
}

export type ProductButtonProps = Omit<AddToBasketButtonProps, 'unavailable'>;

/**
 * The button of a product on cards, shelves and pages: adds the product to the basket, reserves its next vintage, or is
 * disabled. Add new actions for products here.
 */
export function ProductButton(button: ProductButtonProps) {
  const customer = useProvider(customerProvider);
  const { buttonType, product } = button;
  const offer = offerOf(product, customer);
  // Only cards offer a reservation here. A wine's own page, which has the large button, has a separate section for
  // reservations.
  const isOnCard = buttonType === AddToBasketButtonType.small;
  return offer === 'reservation' && isOnCard ? (
    <NextVintageButton {...button} product={product as Product} />
  ) : (
    <AddToBasketButton {...button} unavailable={reasons[offer]} />
  );
}

const reasons: Record<ProductOffer, string | undefined> = {
  basket: undefined,
  reservation: strings.tags.outOfStock,
  soldOut: strings.tags.outOfStock,
  membersOnly: strings.product.sorvinExclusive,
};

/** Reserves the next vintage of a wine. Disabled if the customer has already reserved it. */
const NextVintageButton = ({ product, ...button }: ProductButtonProps & { product: Product }) =>
  useReservation(product) ? (
    <AddToBasketButton {...button} product={product} unavailable={reasons.soldOut} />
  ) : (
    <ReserveButton
      product={product}
      quantity={initialQuantity(product)}
      path={button.path}
      size={ButtonSize.smallest}
      style={styles.reserve}
    />
  );

const styles = StyleSheet.create({
  reserve: { minWidth: 64, minHeight: 30, paddingHorizontal: 8, alignSelf: 'flex-end' },
});
