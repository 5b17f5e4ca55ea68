import { Text } from 'react-native';
import { useFullSize } from './use_full_size';
import type { AutoSizeTextProps } from './use_full_size';
import { headingRole } from './heading';

/**
 * Text whose font size shrinks until the text fits, but not below `minFontSize`. Text that still doesn't fit is cut
 * off.
 */
export function AutoSizeText(props: AutoSizeTextProps) {
  const { maxLines = 1, minFontSize: _minimum, role: _role, isTitle, isHeading, ...rest } = props;
  const { textStyle, fontSize, minSize } = useFullSize(props);
  return (
    <Text
      {...rest}
      {...headingRole({ isTitle, isHeading })}
      style={textStyle}
      numberOfLines={maxLines}
      adjustsFontSizeToFit
      minimumFontScale={minSize / fontSize}
    />
  );
}
