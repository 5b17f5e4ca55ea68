export enum LikeSuggestionType {
  BuyProductAgain = 'LikeSuggestionType.BuyProductAgain',
  BuyAlternativeProduct = 'LikeSuggestionType.BuyAlternativeProduct',
  FollowProducer = 'LikeSuggestionType.FollowProducer',
}

/** An action that the app offers to a customer who liked a product. */
export class LikeSuggestion {
  /** True unless the customer has deselected the action. */
  isSelected = true;
  /** True once the action has succeeded. */
  isCompleted = false;

  constructor(
    readonly type: LikeSuggestionType,
    readonly suggestion: string,
  ) {}
}
