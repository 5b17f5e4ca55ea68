import { Directory, File, Paths } from 'expo-file-system';

/** The files in which the camera leaves its photos. */
export interface TakenPhotos {
  delete(uri: string): void;
  /** Also those that stayed behind when the device ended the app between a photo and its end. */
  deleteAll(): void;
}

export const takenPhotos: TakenPhotos = {
  delete(uri) {
    const photo = new File(uri);
    if (photo.exists) photo.delete();
  },
  deleteAll() {
    const folder = new Directory(Paths.cache, 'Camera');
    if (folder.exists) folder.delete();
  },
};
