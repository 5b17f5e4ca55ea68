import type { ReactElement } from 'react';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { LowStockIndicator } from '../ui_library/tags/low_stock_indicator';
import { OutOfStockIndicator } from '../ui_library/tags/out_of_stock_indicator';
import { SoldOutIndicator } from '../ui_library/tags/sold_out_indicator';

/** What a cover tells about an item that is nearly or entirely gone. */
export function stockBadge(
  item: Pick<AbstractProduct, 'stockLevel' | 'isInStock'>,
  { showOutOfStock = false, soldOut = false },
): ReactElement | undefined {
  if (item.stockLevel === 1) return <LowStockIndicator />;
  if (item.isInStock || !showOutOfStock) return undefined;
  return soldOut ? <SoldOutIndicator /> : <OutOfStockIndicator />;
}
