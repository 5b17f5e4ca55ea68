import type { Address } from '../../model/checkout/address';
import { absent, blocState } from '../bloc_state';

export class MyAddressesState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
  addressRemoved: false,
  /** An address that can't be removed until its subscriptions have moved to another one. */
  transferringAddress: absent<Address>(),
  /** Why the back end refused to move the subscriptions to another address. */
  refusal: absent<string>(),
}) {}
