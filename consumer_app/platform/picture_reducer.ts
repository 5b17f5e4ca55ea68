import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface PictureReducer {
  /**
   * Returns the picture as a JPEG: upright, scaled to `width`, and without the location where it was taken. `quality`
   * is from 0 to 100. Returns `undefined` if the file is not a picture. The file itself stays unchanged.
   */
  toJpeg(
    uri: string,
    size: { readonly width: number; readonly quality: number },
  ): Promise<Uint8Array | undefined>;
}

export const pictureReducer: PictureReducer = {
  async toJpeg(uri, { width, quality }) {
    const context = ImageManipulator.manipulate(uri, { maxWidth: width }).resize({ width });
    try {
      // Treat every failure as a file that is not a picture.
      const picture = await context.renderAsync().catch((error: unknown) => {
        console.log('The file could not be read as a picture', error);
        return undefined;
      });
      if (!picture) return undefined;
      try {
        const saved = await picture.saveAsync({ compress: quality / 100, format: SaveFormat.JPEG });
        const copy = new File(saved.uri);
        try {
          return await copy.bytes();
        } finally {
          copy.delete();
        }
      } finally {
        // Free the picture's memory now, instead of at the next garbage collection.
        picture.release();
      }
    } finally {
      context.release();
    }
  },
};
