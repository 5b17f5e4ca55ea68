export const firstPicture = { isThere: async () => {} };
