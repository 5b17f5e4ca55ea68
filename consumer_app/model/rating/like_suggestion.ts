export enum LikeSuggestionType {
  BuyProductAgain = 'LikeSuggestionType.BuyProductAgain',
  BuyAlternativeProduct = 'LikeSuggestionType.BuyAlternativeProduct',
  FollowProducer = 'LikeSuggestionType.FollowProducer',
}

/** Something that the app can do for a customer who liked a product. */
export class LikeSuggestion {
  /** The customer can take it back. */
  isSelected = true;
  /** Whether it has been done. */
  isCompleted = false;

  constructor(
    readonly type: LikeSuggestionType,
    readonly suggestion: string,
  ) {}
}
