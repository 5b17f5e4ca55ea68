import { int, jsonModel, num, record, text } from '../../shared/json_model';
import { moneyText } from '../checkout/money_text';
import { Product } from '../product/product';

export class OrderLine extends jsonModel({
  id: int,
  productName: text,
  productUrlString: text,
  quantity: int,
  totalLinePrice: num,
  unitPrice: num,
  product: record(() => Product),
}) {
  get formattedUnitPrice(): string | undefined {
    return moneyText(this.unitPrice);
  }
}
