import type { TakenPhotos } from './taken_photos';

interface TakenPhotosFake extends TakenPhotos {
  /** The URIs of the photos that are on the device. */
  readonly files: Set<string>;
}

export const takenPhotos: TakenPhotosFake = {
  files: new Set(),
  delete: (uri) => void takenPhotos.files.delete(uri),
  deleteAll: () => takenPhotos.files.clear(),
};
