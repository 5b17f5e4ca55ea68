import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface PictureReducer {
  /**
   * The picture upright, as wide as asked for, as a JPEG that no longer says where it was taken. Nothing when the
   * file is no picture. The quality goes from 0 to 100. The file itself stays as it is.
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
      // The work is done beside the JavaScript thread. Only a file that is no picture ends it.
      const picture = await context.renderAsync().catch((error: unknown) => {
        console.log('This file is no picture', error);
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
        // Twelve megapixels would otherwise stay in the memory until the next collection.
        picture.release();
      }
    } finally {
      context.release();
    }
  },
};
