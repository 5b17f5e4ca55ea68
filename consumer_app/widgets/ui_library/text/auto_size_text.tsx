import { Text } from 'react-native';
import { useFullSize } from './full_size';
import type { AutoSizeTextProps } from './full_size';

/** Text that becomes smaller, down to `minFontSize`, before it is cut off. */
export function AutoSizeText(props: AutoSizeTextProps) {
  const { maxLines = 1, minFontSize: _minFontSize, role: _role, isHeading, ...rest } = props;
  const { look, fontSize, smallest } = useFullSize(props);
  return (
    <Text
      {...rest}
      {...(isHeading && { accessibilityRole: 'header' as const })}
      style={look}
      numberOfLines={maxLines}
      adjustsFontSizeToFit
      minimumFontScale={smallest / fontSize}
    />
  );
}
