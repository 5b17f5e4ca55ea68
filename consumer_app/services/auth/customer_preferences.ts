/**
 * What the preferences keep about a customer: the beginnings of its keys. It goes when the customer signs
 * out or another one signs in.
 */
export const customerPreferences = {
  quizAnswers: 'wine_profile_quiz_v1',
  recentSearches: 'recentSearches',
  recentScans: 'recentScans',
  begunPost: 'begunPost',
  begunDetails: 'begunDetails',
} as const;
