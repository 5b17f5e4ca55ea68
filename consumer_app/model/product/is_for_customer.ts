import type { Customer } from '../customer';
import type { AbstractProduct } from './abstract_product';

/**
 * True if the product is for everyone, or if the customer is a member. Customers whose membership is unknown count as
 * members.
 */
export const isForCustomer = (
  { sorvinOnly }: Pick<AbstractProduct, 'sorvinOnly'>,
  customer: Customer | undefined,
): boolean => !sorvinOnly || customer?.sorvin !== false;
