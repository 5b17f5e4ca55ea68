import type { TakenPhotos } from './taken_photos';

/** Here they lie in the memory of the page, and go with it. */
export const takenPhotos: TakenPhotos = {
  delete: (uri) => URL.revokeObjectURL(uri),
  deleteAll() {},
};
