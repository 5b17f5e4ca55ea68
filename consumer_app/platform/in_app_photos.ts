import { Directory, File, Paths } from 'expo-file-system';

/** The files of photos that the app's own `Camera` has taken. */
export interface InAppPhotos {
  delete(uri: string): void;
  /** Also deletes photos that were left behind when the system killed the app. */
  deleteAll(): void;
}

const remove = (item: File | Directory) => {
  try {
    if (item.exists) item.delete();
  } catch (error) {
    console.log('A photo could not be deleted', error);
  }
};

export const inAppPhotos: InAppPhotos = {
  delete: (uri) => remove(new File(uri)),
  deleteAll: () => remove(new Directory(Paths.cache, 'Camera')),
};
