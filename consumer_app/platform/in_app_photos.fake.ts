import type { InAppPhotos } from './in_app_photos';

interface InAppPhotosFake extends InAppPhotos {
  /** The URIs of the photos that are on the device. */
  readonly files: Set<string>;
}

export const inAppPhotos: InAppPhotosFake = {
  files: new Set(),
  delete: (uri) => void inAppPhotos.files.delete(uri),
  deleteAll: () => inAppPhotos.files.clear(),
};
