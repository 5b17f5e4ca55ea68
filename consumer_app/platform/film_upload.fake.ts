import type { FilmUpload } from './film_upload';

interface FilmUploadFake extends FilmUpload {
  /** The video service's response. Replace to delay the upload, to report progress or to fail. */
  respond: FilmUpload['send'];
  readonly sent: { uri: string; url: string }[];
  reset(): void;
}

const success: FilmUpload['send'] = async () => ({
  status: 200,
  body: JSON.stringify({ id: 'film', path: 'stored-film' }),
});

export const filmUpload: FilmUploadFake = {
  respond: success,
  sent: [],
  send(uri, url, options) {
    filmUpload.sent.push({ uri, url });
    return filmUpload.respond(uri, url, options);
  },
  reset() {
    filmUpload.respond = success;
    filmUpload.sent.length = 0;
  },
};
