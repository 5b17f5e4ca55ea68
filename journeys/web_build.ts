/** The URL of the app and its back end in the browser tests. The browser maps it to a local back end. */
export const appOrigin = 'http://tavir.localhost:4190';
export const webRoot = 'dist/journeys';
