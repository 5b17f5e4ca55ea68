import { Image } from 'react-native';
import { pictures } from '../../images';
import { brandBlue } from '../../shared/app_colors';
import { AppIcon } from './app_icon';
import { iconOfPath } from './icon_shapes';

/** One of the pictures that come with the app, by its path: "images/…". Vectors take the colour. */
export function AssetPicture({
  path,
  height,
  color = brandBlue,
}: {
  path: string;
  height: number;
  color?: string;
}) {
  const picture = pictures[path];
  if (picture) {
    const width = (height * picture.width) / picture.height;
    return <Image source={picture.source} style={{ width, height }} aria-hidden />;
  }
  const icon = iconOfPath(path);
  return icon && <AppIcon name={icon} size={height} color={color} />;
}
