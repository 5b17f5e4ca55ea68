import { ukStrings as strings } from '../../strings/uk';
import { WineStyleService } from '../../services/wine_style_service';
import { date, flag, int, jsonModel, num, text } from '../../shared/json_model';
import { fill } from '../../shared/fill';
import type { WineStyle } from '../wine_profile/wine_style';
import { moneyText, unknownAmount } from './money_text';

/** One line of the basket. */
export class CartItem extends jsonModel({
  bottle: flag,
  id: int,
  name: text,
  productId: int,
  productType: flag,
  productUrl: text,
  quantity: int,
  salePrice: num,
  stock: int,
  type: text,
  freeBottleId: int,
  wineStyleDesc: text,
  preorder: flag,
  electronic: flag,
  lowStock: flag,
  specialDelivery: flag,
  expectedDate: date,
}) {
  get totalPrice(): number {
    return (this.salePrice ?? unknownAmount) * (this.quantity ?? unknownAmount);
  }

  get formattedTotalPrice(): string | undefined {
    return moneyText(this.totalPrice);
  }

  get formattedSalePrice(): string | undefined {
    return moneyText(this.salePrice);
  }

  /** The message for a line that contains more bottles than are in stock. */
  get stockMessage(): string {
    const { stock = 0 } = this;
    const { fewLeft, outOfStock } = strings.basket;
    return stock < 1 ? outOfStock : fill(fewLeft, { stock: String(stock) });
  }

  get isCase(): boolean {
    return this.type === 'Case';
  }

  get wineStyleDescEnum(): WineStyle {
    return WineStyleService.instance().styleFromParam(this.wineStyleDesc);
  }
}
