import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** At most one of the offers is shown. */
export class OrderConfState extends blocState({
  ...networkValues,
  showSvoUpsell: false,
  showCaseSvoUpsell: false,
  showWineCellaroUpsell: false,
  showCommsPrefResubscribe: false,
}) {}
