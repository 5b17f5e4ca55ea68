import type { Customer } from '../customer';
import type { AbstractProduct } from './abstract_product';

/** Some products are for members. Customers whose membership is unknown are treated as members. */
export const isForCustomer = (
  { sorvinOnly }: Pick<AbstractProduct, 'sorvinOnly'>,
  customer: Customer | undefined,
): boolean => !sorvinOnly || customer?.sorvin !== false;
