/** A picture or a film that the customer has chosen or taken. */
export interface MediaFile {
  readonly uri: string;
  /** As the device calls it, with its ending. */
  readonly name?: string | undefined;
}

const types: Readonly<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  heif: 'image/heif',
  bmp: 'image/bmp',
  tif: 'image/tiff',
  tiff: 'image/tiff',
};

/** What the name of a picture says that it is. Browsers and some cameras give none: what goes out is a JPEG. */
export function pictureType({ uri, name = uri }: MediaFile): string {
  const ending = /\.([a-z]+)$/i.exec(name.replace(/[?#].*$/, ''))?.[1] ?? '';
  return types[ending.toLowerCase()] ?? 'image/jpeg';
}
