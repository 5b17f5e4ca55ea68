import type { Customer } from '../customer';
import type { AbstractProduct } from './abstract_product';

/**
 * Returns false if only members can buy the product, and the customer is not a member. Customers whose membership is
 * unknown count as members.
 */
export const isForCustomer = (
  { sorvinOnly }: Pick<AbstractProduct, 'sorvinOnly'>,
  customer: Customer | undefined,
): boolean => !sorvinOnly || customer?.sorvin !== false;
