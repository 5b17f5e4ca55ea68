/** Where the build for the journeys believes the back end to be. */
export const appOrigin = 'http://tavir.localhost:4190';
export const webRoot = 'dist/journeys';
