import type { ImageSourcePropType } from 'react-native';

export interface Picture {
  readonly source: ImageSourcePropType;
  readonly width: number;
  readonly height: number;
}

const picture = (source: ImageSourcePropType, width: number, height: number): Picture => ({
  source,
  width,
  height,
});

/** Bitmap pictures that are installed with the app. Icons are vectors, and are in `widgets/icons`. */
export const pictures = {
  'images/loading_graphic.png': picture(require('./loading_graphic.png'), 200, 200),
  'images/loading_graphic_grey.png': picture(require('./loading_graphic_grey.png'), 200, 200),
  'images/find_friends.png': picture(require('./find_friends.png'), 120, 80),
  'images/invite_friends.png': picture(require('./invite_friends.png'), 120, 80),
  'images/profile/friends.png': picture(require('./profile/friends.png'), 120, 80),
  'images/profile/groups.png': picture(require('./profile/groups.png'), 120, 80),
  'images/subscriptions/orlo.png': picture(require('./subscriptions/orlo.png'), 80, 80),
} as const satisfies Record<string, Picture>;

export type PicturePath = keyof typeof pictures;
