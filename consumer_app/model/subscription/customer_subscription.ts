// Declared in the same file as `Product`, since the two classes contain each other.
export { CustomerSubscription } from '../product/product';
