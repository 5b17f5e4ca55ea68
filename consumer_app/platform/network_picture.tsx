import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { PictureSource } from './picture_cache';

export type { PictureSource };

/** Names that stylesheets and the phones' picture view have in common. */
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
  /** Must stay the same object for as long as the view shows the same picture. */
  source: PictureSource;
  fit: PictureFit;
  alignment: PictureAlignment;
  onLoad: (size: PictureSize) => void;
  /** `isRefused` when there was an answer: asking again would bring the same one. */
  onError: (isRefused: boolean) => void;
}

/** Both systems put the code of the answer into their words. */
const isRefusal = ({ error }: { error: string }) => /status code:? [45]\d\d/.test(error);

/** Fills its box with one picture from the network, decoded at the size that is shown. */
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

/** Whether the picture can be shown at once. Phones do not say so beforehand. */
export const isPictureKept = (_source: PictureSource): boolean => false;

/** Fetches a picture that will be shown later. */
export async function loadPicture({ uri, headers }: PictureSource): Promise<void> {
  const hasLoaded = await Image.prefetch(uri, { cachePolicy: 'memory-disk', headers });
  if (!hasLoaded) throw new Error(`The picture did not load: ${uri}`);
}

/** Pictures shown from now on come from the network again. */
export async function forgetPictures(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
