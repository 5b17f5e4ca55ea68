/** A picture or a film that the customer has picked or taken. */
export interface MediaFile {
  readonly uri: string;
  /** The file name on the device, with its extension. */
  readonly name?: string | undefined;
}

const mimeTypes: Readonly<Record<string, string>> = {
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

/** Returns the picture's MIME type by its file extension. Returns JPEG if the extension is unknown or missing. */
export function pictureType({ uri, name = uri }: MediaFile): string {
  const extension = /\.([a-z]+)$/i.exec(name.replace(/[?#].*$/, ''))?.[1] ?? '';
  return mimeTypes[extension.toLowerCase()] ?? 'image/jpeg';
}
