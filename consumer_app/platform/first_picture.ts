import { pageIsPainted } from '../shared/picture_arrivals';

/** For what comes after the first pictures of a tab, such as the code of promotions that few customers see. */
export const firstPicture = { isThere: pageIsPainted };
