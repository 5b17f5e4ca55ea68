import { CaseSvoType } from '../../model/product/case';
import type { Product } from '../../model/product/product';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** What can be put aside, and on which terms. The back end writes most of them out. */
export class SvoProductDetailState extends blocState({
  ...networkValues,
  product: absent<Product>(),
  /** Cases in a year. */
  caseFrequency: absent<string>(),
  /** What follows the word "every". */
  caseFrequencyPeriod: absent<string>(),
  casePriceLabel: absent<string>(),
  /** Bottles in a case. */
  caseQuantity: absent<string>(),
  nextDueDate: absent<string>(),
  freeBottle: false,
  freeDelivery: false,
  caseSvoType: CaseSvoType.Other,
  productInfo: absent<readonly string[]>(),
}) {}
