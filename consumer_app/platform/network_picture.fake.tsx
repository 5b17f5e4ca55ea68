import { Image } from 'react-native';
import type { NetworkPictureProps, PictureSource } from './network_picture';

/** Loads nothing. Tests find the picture by its URL and fire its events. */
export const NetworkPicture = ({ source, onLoad, onError }: NetworkPictureProps) => (
  <Image
    testID={source.uri}
    source={{ uri: source.uri, headers: { ...source.headers } }}
    onLoad={(event) => onLoad(event.nativeEvent.source)}
    onError={(event) => onError((event as unknown) === 'refused')}
  />
);

/** Preloads pictures in tests. Replace `load` to delay a preload, or to make it fail. */
export const pictureLoader = { load: async (_source: PictureSource): Promise<void> => {} };

export const prefetchPicture = (source: PictureSource): Promise<void> => pictureLoader.load(source);

export async function clearPictureCache(): Promise<void> {}

export const isPictureCached = (): boolean => false;
