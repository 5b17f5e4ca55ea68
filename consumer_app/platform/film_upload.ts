import { Directory, File, FileMode, Paths, UploadType } from 'expo-file-system';
import { removeLocation } from '../shared/film_location';

export interface FilmUpload {
  /**
   * The film goes out piece by piece, from its file, as "file" of a form and under the name "video". It no longer says
   * where it was taken.
   */
  send(
    uri: string,
    address: string,
    options: { readonly signal: AbortSignal; readonly onProgress: (bytesSent: number) => void },
  ): Promise<{ status: number; body: string }>;
}

async function forgetLocation(film: File): Promise<void> {
  const file = film.open(FileMode.ReadWrite);
  try {
    await removeLocation(file);
  } finally {
    file.close();
  }
}

export const filmUpload: FilmUpload = {
  async send(uri, address, { signal, onProgress }) {
    const film = new File(uri);
    await forgetLocation(film);
    // The form takes the name of the file, which goes back to its place afterwards: it may have to be sent again.
    const folder = new Directory(Paths.cache, `film_${Date.now()}`);
    folder.create();
    await film.move(new File(folder, 'video'));
    try {
      const task = film.createUploadTask(address, {
        uploadType: UploadType.MULTIPART,
        fieldName: 'file',
        mimeType: 'application/octet-stream',
        signal,
        onProgress({ bytesSent, totalBytes }) {
          // At its end the library counts the film alone, without the form around it: as if it had begun anew.
          if (bytesSent < totalBytes) onProgress(bytesSent);
        },
      });
      return await task.uploadAsync();
    } finally {
      await film.move(new File(uri));
      folder.delete();
    }
  },
};
