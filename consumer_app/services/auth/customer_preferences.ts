/** What the preferences keep about a customer. It goes when the customer signs out or another one signs in. */
export const customerPreferences = { recentSearches: 'recentSearches' } as const;
