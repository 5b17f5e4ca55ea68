export const pagePictures = { waitUntilShown: async () => {} };
