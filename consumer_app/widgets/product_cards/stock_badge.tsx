import type { ReactElement } from 'react';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { LowStockIndicator } from '../ui_library/tags/low_stock_indicator';
import { OutOfStockIndicator } from '../ui_library/tags/out_of_stock_indicator';
import { SoldOutIndicator } from '../ui_library/tags/sold_out_indicator';

export const isInStock = ({ stockLevel = 0 }: Pick<AbstractProduct, 'stockLevel'>): boolean =>
  stockLevel > 0;

/** What a cover tells about an item that is nearly or entirely gone. */
export function stockBadge(
  item: Pick<AbstractProduct, 'stockLevel'>,
  { showOutOfStock = false, soldOut = false },
): ReactElement | undefined {
  if (item.stockLevel === 1) return <LowStockIndicator />;
  if (isInStock(item) || !showOutOfStock) return undefined;
  return soldOut ? <SoldOutIndicator /> : <OutOfStockIndicator />;
}
