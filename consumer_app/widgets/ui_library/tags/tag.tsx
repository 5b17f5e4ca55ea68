import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import { fonts } from '../../../app_theme_data';
import { AutoSizeText } from '../text/auto_size_text';

interface TagProps {
  text: string;
  backgroundColor: string;
  textColor: string;
  fontSize: number;
  letterSpacing?: number;
  fontWeight: '400' | '700';
  fontFamily?: string;
  uppercase?: boolean;
  /** Moves the last word to a second line. The tag is then narrower, and covers less of the picture. */
  isNarrow?: boolean;
}

const isTransparent = (color: string) => color === 'transparent' || /^rgba\(.*,\s*0\)$/.test(color);
const minTextSize = 12;

/** A small label on a coloured background. If the background is transparent, there is no horizontal padding. */
export function Tag({
  text,
  backgroundColor,
  textColor,
  fontSize,
  letterSpacing,
  fontWeight,
  fontFamily = fontWeight === '700' ? fonts.montserratBold : fonts.montserrat,
  uppercase = false,
  isNarrow = false,
}: TagProps) {
  const textStyle: TextStyle = {
    fontFamily,
    fontSize: Math.max(minTextSize, fontSize),
    color: textColor,
    ...(letterSpacing !== undefined && { letterSpacing }),
  };
  const words = isNarrow ? text.replace(/ (?=\S+$)/, '\n') : text;
  return (
    <View
      style={[
        styles.chip,
        { backgroundColor, paddingHorizontal: isTransparent(backgroundColor) ? 0 : 8 },
      ]}
    >
      <AutoSizeText
        role="titleMedium"
        allowFontScaling={false}
        minFontSize={minTextSize}
        maxLines={isNarrow ? 2 : 1}
        style={[styles.label, textStyle]}
      >
        {uppercase ? words.toUpperCase() : words}
      </AutoSizeText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', maxWidth: '100%', paddingVertical: 4, borderRadius: 3 },
  label: { textAlign: 'center' },
});
