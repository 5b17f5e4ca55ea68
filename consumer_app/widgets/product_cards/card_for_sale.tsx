import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { ProductCard } from './product_card';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';

/** A product that can be put into the basket where it stands, with all that helps to choose it. */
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
