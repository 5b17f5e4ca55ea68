import { BlocEvent } from '../bloc_event_state_base';

/** Loads the extra product that the checkout offers, if there is one. */
export class CheckoutUpsellEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}
