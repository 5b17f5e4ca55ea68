import type { Product } from '../../model/product/product';
import { absent, blocState } from '../bloc_state';

export class PromotedWineState extends blocState({
  product: absent<Product>(),
}) {}
