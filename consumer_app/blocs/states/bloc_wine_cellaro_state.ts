import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { DynamicCase } from '../../model/subscription/dynamic_case';
import type { Subscription } from '../../model/subscription/subscription';
import { absent, blocState } from '../bloc_state';

/** Either the case is on its way, or it has failed, or all three values are there. */
export class WineCellaroState extends blocState({
  subscription: absent<Subscription>(),
  tempCart: absent<WineCellaroCart>(),
  firstCase: absent<DynamicCase>(),
  isFetching: false,
  hasFailure: false,
}) {}
