/**
 * The URL at which browser tests open the app. The browser maps it to the local back end, which also serves the app.
 */
export const appOrigin = 'http://tavir.localhost:4190';
export const webRoot = 'dist/journeys';
