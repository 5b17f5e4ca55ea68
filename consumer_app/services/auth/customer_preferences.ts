/** Key prefixes of the preferences that are deleted when the customer signs out, and when another customer signs in. */
export const customerPreferences = {
  quizAnswers: 'wine_profile_quiz_v1',
  recentSearches: 'recentSearches',
  recentScans: 'recentScans',
  begunPost: 'begunPost',
  begunDetails: 'begunDetails',
} as const;
