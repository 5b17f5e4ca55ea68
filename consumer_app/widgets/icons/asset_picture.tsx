import { Image } from 'react-native';
import { pictures } from '../../images';
import type { PicturePath } from '../../images';
import { brandBlue } from '../../shared/app_colors';
import { AppIcon } from './app_icon';
import { isIconName } from './icon_shapes';
import type { IconName } from './icon_shapes';

export type AssetName = IconName | PicturePath;

/** An icon, or a picture that is bundled with the app. `color` only applies to icons. */
export function AssetPicture({
  name,
  height,
  color = brandBlue,
}: {
  name: AssetName;
  height: number;
  color?: string;
}) {
  if (isIconName(name)) return <AppIcon name={name} size={height} color={color} />;
  const picture = pictures[name];
  const width = (height * picture.width) / picture.height;
  return <Image source={picture.source} style={{ width, height }} aria-hidden />;
}
