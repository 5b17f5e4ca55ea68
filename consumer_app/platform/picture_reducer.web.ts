import type { PictureReducer } from './picture_reducer';

export const pictureReducer: PictureReducer = {
  async toJpeg(uri, { width, quality }) {
    const file = await (await fetch(uri)).blob();
    const picture = await createImageBitmap(file).catch(() => undefined);
    if (!picture) return undefined;
    const height = Math.max(1, Math.round((picture.height * width) / picture.width));
    const canvas = new OffscreenCanvas(width, height);
    const context = canvas.getContext('2d')!;
    context.imageSmoothingQuality = 'high';
    context.drawImage(picture, 0, 0, width, height);
    picture.close();
    const jpeg = await canvas.convertToBlob({ type: 'image/jpeg', quality: quality / 100 });
    return new Uint8Array(await jpeg.arrayBuffer());
  },
};
