import { singleton } from './singletons';

const presentCustomer = singleton('customer', () => ({}));
const askedBy = new WeakMap<object, object>();

/** What a bloc is asked for belongs to whoever uses the app then. */
export const tagWithCustomer = (event: object): void => void askedBy.set(event, presentCustomer());

/** Whether somebody has asked for it who has signed out since. It is not done in the name of the next customer. */
export const isFromPreviousCustomer = (event: object): boolean => {
  const customer = askedBy.get(event);
  return customer !== undefined && customer !== presentCustomer();
};

/** Notes who uses the app. What it gives tells later whether that is still so. */
export const createCustomerGuard = (): (() => boolean) => {
  const customer = presentCustomer();
  return () => customer === presentCustomer();
};
