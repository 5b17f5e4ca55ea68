import { BlocEvent } from '../bloc_event_state_base';

export class ProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

/**
 * Adds the product to the wishlist or removes it. Contains the new value instead of toggling the current one, so that a
 * retry doesn't undo the change.
 */
export class ProductDetailEventToggleWishlist extends BlocEvent {
  protected readonly _kind = 'toggleWishlist';

  constructor(readonly isOn: boolean) {
    super();
  }
}

/** Adds the product to the favourites, or removes it if `isOn` is false. */
export class ProductDetailEventAddToFavourites extends BlocEvent {
  protected readonly _kind = 'addToFavourites';

  constructor(readonly isOn: boolean) {
    super();
  }
}

export class ProductDetailEventFetchAllergyAdvice extends BlocEvent {
  protected readonly _kind = 'fetchAllergyAdvice';
}

export class ProductDetailEventFetchAllergyAdviceDetail extends BlocEvent {
  protected readonly _kind = 'fetchAllergyAdviceDetail';
}

export type ProductDetailEvent =
  | ProductDetailEventFetch
  | ProductDetailEventToggleWishlist
  | ProductDetailEventAddToFavourites
  | ProductDetailEventFetchAllergyAdvice
  | ProductDetailEventFetchAllergyAdviceDetail;
