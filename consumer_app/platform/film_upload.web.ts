import type { FilmUpload } from './film_upload';

export const filmUpload: FilmUpload = {
  async send(uri, url, { signal, onProgress }) {
    // The browser streams the film from its own storage, so the whole film is never in memory.
    const film = await (await fetch(uri)).blob();
    const form = new FormData();
    form.append('file', film.slice(0, film.size, 'application/octet-stream'), 'video');
    return new Promise((resolve, reject) => {
      const request = new XMLHttpRequest();
      request.open('POST', url);
      request.upload.onprogress = ({ loaded }) => onProgress(loaded);
      request.onload = () => resolve({ status: request.status, body: request.responseText });
      request.onerror = () => reject(new Error('The film could not be sent'));
      request.onabort = () => reject(new Error('The upload was ended'));
      signal.addEventListener('abort', () => request.abort());
      request.send(form);
    });
  },
};
