import type { Customer } from '../customer';
import type { AbstractProduct } from './abstract_product';

/**
 * True if the customer may buy the product: some are only for members. Customers whose membership is unknown count as
 * members.
 */
export const isForCustomer = (
  { sorvinOnly }: Pick<AbstractProduct, 'sorvinOnly'>,
  customer: Customer | undefined,
): boolean => !sorvinOnly || customer?.sorvin !== false;
