import type { InAppPhotos } from './in_app_photos';

/** In browsers, photos are only in the page's memory, and are lost when the page is closed. */
export const inAppPhotos: InAppPhotos = {
  delete: (uri) => URL.revokeObjectURL(uri),
  deleteAll() {},
};
