import { BlocEvent } from '../bloc_event_state_base';

/** Finds out whether the checkout proposes something. */
export class CheckoutUpsellEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}
