import { waitForPagePaint } from '../shared/pending_pictures';

/**
 * Resolves once an opening page has shown its pictures, after 3 seconds at the latest. For less important loads, such
 * as the code of promotions.
 */
export const pagePictures = { waitUntilShown: waitForPagePaint };
