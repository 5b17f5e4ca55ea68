import { waitForPagePaint } from '../shared/pending_pictures';

/**
 * `waitUntilShown` resolves when an opening page has shown its pictures, after 3 seconds at the latest. Await it before
 * less important loads, such as the code of promotions.
 */
export const pagePictures = { waitUntilShown: waitForPagePaint };
