import type { FilmUpload } from './film_upload';

interface FilmUploadFake extends FilmUpload {
  /** The video service's response. Replace to delay the upload, to report progress or to fail. */
  answer: FilmUpload['send'];
  readonly sent: { uri: string; url: string }[];
  reset(): void;
}

const stored: FilmUpload['send'] = async () => ({
  status: 200,
  body: JSON.stringify({ id: 'film', path: 'stored-film' }),
});

export const filmUpload: FilmUploadFake = {
  answer: stored,
  sent: [],
  send(uri, url, options) {
    filmUpload.sent.push({ uri, url });
    return filmUpload.answer(uri, url, options);
  },
  reset() {
    filmUpload.answer = stored;
    filmUpload.sent.length = 0;
  },
};
