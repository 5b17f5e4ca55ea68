import type { AbstractProduct } from '../../model/product/abstract_product';
import type { ScreenSize } from '../../shared/device_type';
import { FormatService } from '../../services/format_service';
import { productPageTexts } from '../../strings/uk/product_page_texts';

export interface PriceRow {
  readonly kind: 'market' | 'member' | 'saving';
  readonly label: string;
  readonly value: string;
}

/** Returns the prices to show beside the button that buys an item. Empty if the item has no price. */
export function priceRows(product: AbstractProduct, screen: ScreenSize): PriceRow[] {
  const { customerPrice, listPrice, salePrice, sorvinPrice } = product;
  const { marketPrice, now, sorvinsSave, youSave } = productPageTexts;
  const rows: PriceRow[] = [];
  if (listPrice !== undefined) {
    const value = FormatService.instance().currencyFormatter.format(listPrice);
    rows.push({ kind: 'market', label: marketPrice, value });
  }
  if (sorvinPrice !== undefined && sorvinPrice !== listPrice) {
    const label = sorvinPrice === salePrice ? now : product.sorvinPriceLabel(screen);
    rows.push({ kind: 'member', label, value: product.formattedSorvinPrice });
  }
  if (listPrice !== undefined && sorvinPrice !== undefined && listPrice > sorvinPrice) {
    const label = customerPrice === sorvinPrice ? youSave : sorvinsSave;
    rows.push({ kind: 'saving', label, value: product.formattedSaving });
  }
  return rows;
}
