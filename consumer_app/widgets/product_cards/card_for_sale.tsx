import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { ProductCard } from './product_card';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';

/** A product card, by default with the product's rating, stock and wine style, and a button to buy it. */
export const CardForSale = (props: Omit<ProductCardProps, 'type'> & { type?: ProductCardType }) => (
  <ProductCard
    type={ProductCardType.Order}
    confirmationType={ConfirmationType.topSheet}
    tappable
    showTapHighlight
    showBasketActions
    showLikeThis
    showStockIcon
    showWineStyle
    {...props}
  />
);
