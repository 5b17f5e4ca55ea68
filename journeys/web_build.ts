/** The back end's URL in the web build for the browser tests. The browser maps it to a local back end. */
export const appOrigin = 'http://tavir.localhost:4190';
export const webRoot = 'dist/journeys';
