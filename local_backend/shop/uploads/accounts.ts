/** The app's keys for the simulated external services: file store, film service and label recognition. */
export const fileStoreKey = 'LocalFileStoreKey00001';
export const videoAccount = {
  accessKey: '0a1b2c3d4e5f60718293',
  secretKey: '9f8e7d6c5b4a39281706',
  cloudId: '00112233445566778899aabbccddeeff',
};
export const recognitionAccount = {
  accessKey: '0123456789abcdef0123456789abcdef01234567',
  secretKey: '89abcdef0123456789abcdef0123456789abcdef',
};

/** Returns deployment settings that make the app send uploads and scans to the local back end at `origin`. */
export const uploadSettings = (origin: string) => ({
  fileStoreKeys: { 'UK PROD': fileStoreKey },
  fileStore: origin,
  videoServices: { uk: { address: origin, ...videoAccount } },
  labelRecognition: { address: origin, ...recognitionAccount },
});
