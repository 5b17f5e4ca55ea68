import { waitForPagePaint } from '../shared/pending_pictures';

/**
 * Delays less important loads, such as the code of promotions, until an opening page has shown its pictures. Resolves
 * after 3 seconds at the latest.
 */
export const pagePictures = { waitUntilShown: waitForPagePaint };
