import { AppText } from './app_text';
import { useFullSize } from './full_size';
import type { AutoSizeTextProps } from './full_size';

/** Text that becomes smaller, down to `minFontSize`, before it is cut off. */
export function AutoSizeText(props: AutoSizeTextProps) {
  const { maxLines = 1, minFontSize = 12, ...rest } = props;
  const { look, fontSize } = useFullSize(props);
  return (
    <AppText
      {...rest}
      style={look}
      numberOfLines={maxLines}
      adjustsFontSizeToFit
      minimumFontScale={Math.min(1, minFontSize / fontSize)}
    />
  );
}
