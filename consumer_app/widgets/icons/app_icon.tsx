import { useContext } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '../../shared/theme_context';
import { SurroundingStyle } from '../ui_library/text/surrounding_style';
import { shapeOf } from './icon_shapes';
import type { IconName } from './icon_shapes';
import { SvgDrawing } from './svg_drawing';

/** An icon. Screen readers skip it unless it has a `label`. Omit the label if a text beside the icon says the same. */
export function AppIcon({
  name,
  size,
  color,
  label,
  style,
}: {
  name: IconName;
  size?: number;
  color?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
}) {
  const theme = useTheme();
  const surrounding = useContext(SurroundingStyle);
  const accessibilityProps =
    label === undefined
      ? { 'aria-hidden': true }
      : { accessible: true, role: 'img' as const, 'aria-label': label };
  return (
    <View {...accessibilityProps} style={style}>
      <SvgDrawing
        {...shapeOf(name)}
        size={size ?? surrounding?.iconSize ?? 24}
        color={color ?? surrounding?.color ?? theme.colors.text}
      />
    </View>
  );
}
