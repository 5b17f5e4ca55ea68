import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import type { ProductButtonProps } from '../add_to_basket/product_button';

type CardButtonProps = Pick<
  ProductButtonProps,
  'product' | 'path' | 'price' | 'openBasketTab' | 'confirmationType' | 'eventProperties'
>;

/** Takes no more of a card than concerns a button. A list gives a card that it uses again another product. */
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
