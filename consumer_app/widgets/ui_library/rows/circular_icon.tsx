import { View } from 'react-native';
import { AppIcon } from '../../icons/app_icon';
import type { IconName } from '../../icons/icon_shapes';

export const CircularIcon = ({
  icon,
  size,
  backgroundColor,
  iconColor,
  padding = 0,
}: {
  icon: IconName;
  size: number;
  backgroundColor: string;
  iconColor: string;
  padding?: number;
}) => (
  <View
    style={{ alignSelf: 'flex-start', padding, borderRadius: size / 2 + padding, backgroundColor }}
  >
    <AppIcon name={icon} size={size} color={iconColor} />
  </View>
);
