import { Image } from 'react-native';
import type { NetworkPictureProps } from './network_picture';

/** Loads nothing. Tests find the picture by its address and tell it what happened to it. */
export const NetworkPicture = ({ source, onLoad, onError }: NetworkPictureProps) => (
  <Image
    testID={source.uri}
    source={{ uri: source.uri, headers: { ...source.headers } }}
    onLoad={(event) => onLoad(event.nativeEvent.source)}
    onError={onError}
  />
);

export async function forgetPictures(): Promise<void> {}

export const isPictureKept = (): boolean => false;
