import type { Address } from '../../model/checkout/address';
import { absent, blocState } from '../bloc_state';

export class MyAddressesState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
  addressRemoved: false,
  /** Cannot be removed before its subscriptions have moved to another one. */
  transferringAddress: absent<Address>(),
  /** Why its subscriptions could not move. */
  refusal: absent<string>(),
}) {}
