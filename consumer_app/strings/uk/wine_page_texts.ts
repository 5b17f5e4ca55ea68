/** Explains how well a wine suits the customer. */
export const tasteMatchTexts = {
  title: 'Wine profile match',
  itsA: "It's a #style wine.",
  match: '#percentage match for you, #conjunction you #opinion #styles.',
  because: 'because',
  although: 'although',
  love: 'love',
  like: 'like',
  dontLike: "don't like",
  maybe: "We can't tell if you're going to like this yet - give it a try!",
  bestMatches: 'Still not sure? Try one of your best matches',
};

/** Labels for the facts about a wine, such as whether it is vegan, and for the advice on how to serve it. */
export const servingTexts = {
  ageing: 'Ageing',
  serving: 'Serving',
  localFoodMatch: 'Local food match',
  vegetarian: 'Vegetarian',
  vegan: 'Vegan',
};

export const priceHistoryTexts = {
  title: 'How we worked out the price',
  explanation:
    "Our customers help us decide our prices - and if you don't think a wine is worth it, you get a full refund! ",
  learnMore: 'Learn more.',
  tryIt: 'Try the #productName then come back and tell us what you thought of it.',
  rose: 'went up',
  fell: 'went down',
  stayed: 'stayed the same',
  earlier: 'Earlier prices',
  later: 'Later prices',
};

/** Texts for the ratings of a wine, by the customer and by others. */
export const reviewTexts = {
  myFeedback: 'My feedback',
  wouldBuyAgain: 'Good news, you told us you would buy this wine again!',
  wouldNotBuyAgain: "You told us this wine wasn't for you...",
  writeAReview: 'Write a review',
  editMyReview: 'Edit my review',
  yourRating: 'Your rating: ',
  customerComments: 'Customer comments',
  prompt: 'Post a comment or review...',
};
