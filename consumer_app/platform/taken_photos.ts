import { Directory, File, Paths } from 'expo-file-system';

/** The files in which the camera leaves its photos. */
export interface TakenPhotos {
  delete(uri: string): void;
  /** Also those that stayed behind when the device ended the app between a photo and its end. */
  deleteAll(): void;
}

const remove = (item: File | Directory) => {
  try {
    if (item.exists) item.delete();
  } catch (error) {
    console.log('A photo stays on the device', error);
  }
};

export const takenPhotos: TakenPhotos = {
  delete: (uri) => remove(new File(uri)),
  deleteAll: () => remove(new Directory(Paths.cache, 'Camera')),
};
