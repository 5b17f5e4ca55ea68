import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { PictureSource } from './picture_cache';

export type { PictureSource };

/** How a picture is fitted into its view. All values are valid both in CSS and for the image component on phones. */
export type PictureFit = 'contain' | 'cover' | 'fill' | 'none' | 'scale-down';
export type PictureAlignment =
  | 'center'
  | 'top'
  | 'bottom'
  | 'left'
  | 'right'
  | 'top left'
  | 'top right'
  | 'bottom left'
  | 'bottom right';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

export interface NetworkPictureProps {
  /**
   * The URL and headers of the picture. Pass the same object while the view shows the same picture: a new object can
   * load the picture again.
   */
  source: PictureSource;
  fit: PictureFit;
  alignment: PictureAlignment;
  onLoad: (size: PictureSize) => void;
  /**
   * `isRefused` is true if the server is known to have responded with an error. Load the picture again only if it is
   * false, or with a new token.
   */
  onError: (isRefused: boolean) => void;
}

/** True if the server responded with an error. Android and iOS report its status code only in the error message. */
const isRefusal = ({ error }: { error: string }) => /status code:? [45]\d\d/.test(error);

/** Shows a picture from the network, decoded at its visible size. Fills its parent. */
export const NetworkPicture = ({
  source,
  fit,
  alignment,
  onLoad,
  onError,
}: NetworkPictureProps) => (
  <Image
    source={source}
    contentFit={fit}
    contentPosition={alignment}
    cachePolicy="memory-disk"
    onLoad={(event) => onLoad(event.source)}
    onError={(event) => onError(isRefusal(event))}
    style={StyleSheet.absoluteFill}
  />
);

/**
 * True if the picture is cached, and so can be shown at once. Always false on phones, where only an asynchronous check
 * is possible.
 */
export const isPictureCached = (_source: PictureSource): boolean => false;

export async function prefetchPicture({ uri, headers }: PictureSource): Promise<void> {
  const hasLoaded = await Image.prefetch(uri, { cachePolicy: 'memory-disk', headers });
  if (!hasLoaded) throw new Error(`The picture did not load: ${uri}`);
}

/** Clears the cache, so that all pictures are loaded from the network again. */
export async function clearPictureCache(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
