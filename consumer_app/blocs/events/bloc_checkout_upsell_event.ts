import { BlocEvent } from '../bloc_event_state_base';

/** Loads the product that the checkout offers in addition to the basket, if any. */
export class CheckoutUpsellEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}
