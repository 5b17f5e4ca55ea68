import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class AssortmentState extends blocState({
  ...networkValues,
  /** False once a page could not be loaded; absent while nothing is known. */
  canLoadMore: absent<boolean>(),
}) {}
