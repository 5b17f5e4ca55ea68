import { Image } from 'react-native';
import type { Picture } from '../../images';

/** A picture that is bundled with the app. Screen readers skip it unless it has a `label`. */
export function Drawing({
  picture,
  height = picture.height,
  label,
}: {
  picture: Picture;
  height?: number;
  label?: string;
}) {
  const width = (height * picture.width) / picture.height;
  const accessibilityProps =
    label === undefined ? { 'aria-hidden': true } : { role: 'img' as const, 'aria-label': label };
  return <Image source={picture.source} style={{ width, height }} {...accessibilityProps} />;
}
