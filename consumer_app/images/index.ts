import type { ImageSourcePropType } from 'react-native';

interface Picture {
  readonly source: ImageSourcePropType;
  readonly width: number;
  readonly height: number;
}

/** The pictures that come with the app and are no vectors, by their paths. */
export const pictures: Readonly<Record<string, Picture | undefined>> = {};
