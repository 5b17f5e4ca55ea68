import { Directory, File, FileMode, Paths, UploadType } from 'expo-file-system';
import { removeLocation } from '../shared/film_location';

export interface FilmUpload {
  /**
   * Uploads a film in a form: the field is "file", the file name "video". On phones, first removes the GPS position of
   * the recording from the file. Streams the file, so that the film is never in memory as a whole.
   */
  send(
    uri: string,
    url: string,
    options: { readonly signal: AbortSignal; readonly onProgress: (bytesSent: number) => void },
  ): Promise<{ status: number; body: string }>;
}

async function removeLocationFrom(film: File): Promise<void> {
  const file = film.open(FileMode.ReadWrite);
  try {
    await removeLocation(file);
  } finally {
    file.close();
  }
}

export const filmUpload: FilmUpload = {
  async send(uri, url, { signal, onProgress }) {
    const film = new File(uri);
    await removeLocationFrom(film);
    // The upload sends the name of the file, so move the film to a new folder, as "video". Move it back afterwards,
    // because the upload may be retried.
    const folder = new Directory(Paths.cache, `film_${Date.now()}`);
    folder.create();
    await film.move(new File(folder, 'video'));
    try {
      const task = film.createUploadTask(url, {
        uploadType: UploadType.MULTIPART,
        fieldName: 'file',
        mimeType: 'application/octet-stream',
        signal,
        onProgress({ bytesSent, totalBytes }) {
          // Ignore the library's last event. It counts only the film, not the form around it, so the progress would
          // decrease.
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
