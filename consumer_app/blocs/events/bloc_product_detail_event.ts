import { BlocEvent } from '../bloc_event_state_base';

export class ProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

export class ProductDetailEventToggleWishlist extends BlocEvent {
  protected readonly _kind = 'toggleWishlist';
}

/** Takes the mark off again, too. */
export class ProductDetailEventAddToFavourites extends BlocEvent {
  protected readonly _kind = 'addToFavourites';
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
