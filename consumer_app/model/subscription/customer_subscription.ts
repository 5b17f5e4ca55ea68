// Declared beside the products, since each of them contains the other.
export { CustomerSubscription } from '../product/product';
