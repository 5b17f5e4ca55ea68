import type { PictureReducer } from './picture_reducer';

interface PictureReducerFake extends PictureReducer {
  /** The JPEG to return for each file. Any other file is treated as not being a picture. */
  readonly files: Map<string, Uint8Array>;
  readonly reduced: { uri: string; width: number; quality: number }[];
  reset(): void;
}

export const pictureReducer: PictureReducerFake = {
  files: new Map(),
  reduced: [],
  async toJpeg(uri, size) {
    pictureReducer.reduced.push({ uri, ...size });
    return pictureReducer.files.get(uri);
  },
  reset() {
    pictureReducer.files.clear();
    pictureReducer.reduced.length = 0;
  },
};
