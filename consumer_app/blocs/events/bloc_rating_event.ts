import type { Product } from '../../model/product/product';
import type { DislikeOption } from '../../model/rating/dislike';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import type { Review } from '../../model/rating/review';
import { BlocEvent } from '../bloc_event_state_base';

export class RatingEventSubmit extends BlocEvent {
  protected readonly _kind = 'submit';

  constructor(
    readonly product: Product,
    readonly review: Review,
  ) {
    super();
  }
}

export class RatingEventFetchDislikeOptions extends BlocEvent {
  protected readonly _kind = 'fetchDislikeOptions';

  constructor(readonly product: Product) {
    super();
  }
}

export class RatingEventDislike extends BlocEvent {
  protected readonly _kind = 'dislike';

  constructor(
    readonly product: Product,
    /** The reason that the customer has chosen from `dislikeOptions`. */
    readonly dislikeOptionType: string | undefined,
    /** All reasons from which the customer could choose. */
    readonly dislikeOptions: readonly DislikeOption[],
  ) {
    super();
  }
}

interface Suggestions {
  readonly product: Product;
  readonly alternativeProduct?: Product | undefined;
  readonly likeSuggestions: readonly LikeSuggestion[];
}

/** Carries out the suggestions that the customer hasn't deselected, such as buying the wine again. */
export class RatingEventPerformSuggestions extends BlocEvent {
  protected readonly _kind = 'performSuggestions';

  constructor(readonly suggestions: Suggestions) {
    super();
  }
}

export type RatingEvent =
  | RatingEventSubmit
  | RatingEventFetchDislikeOptions
  | RatingEventDislike
  | RatingEventPerformSuggestions;
