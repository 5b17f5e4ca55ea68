import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import type { ProductButtonProps } from '../add_to_basket/product_button';

type CardButtonProps = Pick<
  ProductButtonProps,
  'product' | 'path' | 'price' | 'openBasketTab' | 'confirmationType' | 'eventProperties'
>;

/** The button of a product card. Resets its state when a list reuses the card for another product. */
export const CardButton = ({
  product,
  path,
  price,
  openBasketTab,
  confirmationType,
  eventProperties,
}: CardButtonProps) => (
  <ProductButton
    key={product.urlString}
    buttonType={AddToBasketButtonType.small}
    {...{ product, path, price, openBasketTab, confirmationType, eventProperties }}
  />
);
