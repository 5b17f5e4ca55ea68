import type { ReactElement } from 'react';
import type { AbstractProduct } from '../../model/product/abstract_product';
import {
  LowStockIndicator,
  OutOfStockIndicator,
  SoldOutIndicator,
} from '../ui_library/tags/stock_indicators';

/**
 * Returns the "low stock" badge if only one item is left. If none is left, returns a badge only if `showOutOfStock` is
 * set.
 */
export function stockBadge(
  item: Pick<AbstractProduct, 'stockLevel' | 'isInStock'>,
  { showOutOfStock = false, soldOut = false },
): ReactElement | undefined {
  if (item.stockLevel === 1) return <LowStockIndicator />;
  if (item.isInStock || !showOutOfStock) return undefined;
  return soldOut ? <SoldOutIndicator /> : <OutOfStockIndicator />;
}
