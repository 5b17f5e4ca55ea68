/** Prefixes of preference keys. These preferences are deleted when the customer signs out, or another one signs in. */
export const customerPreferences = {
  quizAnswers: 'wine_profile_quiz_v1',
  recentSearches: 'recentSearches',
  recentScans: 'recentScans',
  begunPost: 'begunPost',
  begunDetails: 'begunDetails',
} as const;
