import { int, jsonModel, num, record, text } from '../../shared/json_model';
import { Product } from '../product/product';

export class OrderLine extends jsonModel({
  id: int,
  productName: text,
  productUrlString: text,
  quantity: int,
  totalLinePrice: num,
  unitPrice: num,
  product: record(() => Product),
}) {}
