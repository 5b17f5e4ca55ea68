import type { ReactNode } from 'react';
import type { Product } from '../../model/product/product';
import { AddToBasketButton, AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import type { AddToBasketButtonProps } from '../add_to_basket/add_to_basket_button';

/** Puts the item into the basket. A list gives a card that it uses again another item. */
export const BasketControl = (item: Omit<AddToBasketButtonProps, 'buttonType'>) => (
  <AddToBasketButton key={item.url} {...item} buttonType={AddToBasketButtonType.small} />
);

/**
 * Will reserve the next vintage of a wine that is gone. It comes with the subscriptions; until then the card
 * tells what that of any other sold-out wine does.
 */
export const ReserveControl = ({
  instead,
}: {
  product: Product;
  path: string;
  instead: ReactNode;
}) => instead;

/** Will show the hearts that the customer gave the wine. It comes with the ratings. */
export const RatingControl = (_props: { rating: number }) => null;
