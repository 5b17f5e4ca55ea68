import type { Product } from '../../model/product/product';
import { AddToBasketButton, AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import type { AddToBasketButtonProps } from '../add_to_basket/add_to_basket_button';

export { AnimatedRefreshButton as RefreshControl } from '../add_to_basket/animated_refresh_button';

/** Puts the item into the basket. */
export const BasketControl = (item: Omit<AddToBasketButtonProps, 'buttonType'>) => (
  <AddToBasketButton {...item} buttonType={AddToBasketButtonType.small} />
);

/** Reserves the next vintage of a wine that is gone. */
export const ReserveControl = (_props: { product: Product; path: string }) => null;

/** The hearts that the customer gave the wine. */
export const RatingControl = (_props: { rating: number }) => null;
