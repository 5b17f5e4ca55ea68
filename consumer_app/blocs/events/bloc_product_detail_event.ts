import { BlocEvent } from '../bloc_event_state_base';

export class ProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

/** Names what the customer wants, also when it takes several attempts. */
export class ProductDetailEventToggleWishlist extends BlocEvent {
  protected readonly _kind = 'toggleWishlist';

  constructor(readonly isOn: boolean) {
    super();
  }
}

/** Takes the product off the list again, too. */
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
