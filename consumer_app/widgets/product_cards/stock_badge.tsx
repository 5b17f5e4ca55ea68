import type { ReactElement } from 'react';
import type { AbstractProduct } from '../../model/product/abstract_product';
import {
  LowStockIndicator,
  OutOfStockIndicator,
  SoldOutIndicator,
} from '../ui_library/tags/stock_indicators';

/**
 * Returns the badge for the last item in stock. If `showOutOfStock` is set, also returns one for items that are sold
 * out.
 */
export function stockBadge(
  item: Pick<AbstractProduct, 'stockLevel' | 'isInStock'>,
  { showOutOfStock = false, soldOut = false },
): ReactElement | undefined {
  if (item.stockLevel === 1) return <LowStockIndicator />;
  if (item.isInStock || !showOutOfStock) return undefined;
  return soldOut ? <SoldOutIndicator /> : <OutOfStockIndicator />;
}
