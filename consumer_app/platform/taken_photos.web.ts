import type { TakenPhotos } from './taken_photos';

/** In browsers, photos are only in the page's memory, and are lost when the page is closed. */
export const takenPhotos: TakenPhotos = {
  delete: (uri) => URL.revokeObjectURL(uri),
  deleteAll() {},
};
