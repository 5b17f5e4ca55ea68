import { createContext, useContext, useMemo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { StyleProp, TextProps, TextStyle } from 'react-native';
import { AppPadding } from '../../../shared/app_padding';
import { useIsTablet } from '../../../shared/theme_context';
import { textSize } from './text_size';
import type { TextBounds } from './text_size';

const TextBoundsContext = createContext<TextBounds>({ textScale: 1, width: Infinity });

export const useTextBounds = (): TextBounds => useContext(TextBoundsContext);

/**
 * Provides the customer's text size and the width of a page's content. Texts calculate their font size from these.
 * Rendered once, around all pages.
 */
export function PageTextBounds({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const width = window.width - 2 * AppPadding.horizontalPagePadding(window);
  const textScale = window.fontScale;
  const bounds = useMemo(() => ({ textScale, width }), [textScale, width]);
  return <TextBoundsContext value={bounds}>{children}</TextBoundsContext>;
}

/**
 * Sets the width to which the texts inside adjust their font size: `share` of the surrounding width, minus `margins`.
 */
export function NarrowTextBounds({
  share = 1,
  margins = 0,
  children,
}: {
  share?: number;
  margins?: number;
  children: ReactNode;
}) {
  const { textScale, width } = useTextBounds();
  const bounds = useMemo(
    () => ({ textScale, width: width * share - margins }),
    [textScale, width, share, margins],
  );
  return <TextBoundsContext value={bounds}>{children}</TextBoundsContext>;
}

/**
 * True if the customer has set a large text size on a phone. In this case, place views below each other, not side by
 * side, so that texts have the full width.
 */
export function useHasLargeText(): boolean {
  const { textScale } = useTextBounds();
  return !useIsTablet() && textScale > 1.4;
}

/** Returns the style of a text, with the font size adjusted to the customer's text size and the available width. */
export function useTextStyle(
  designedStyle: StyleProp<TextStyle>,
  { allowFontScaling = true, children }: Pick<TextProps, 'allowFontScaling' | 'children'>,
): StyleProp<TextStyle> {
  const { textScale, width } = useTextBounds();
  const flatStyle = StyleSheet.flatten(designedStyle) ?? {};
  const text = typeof children === 'string' ? children : '';
  const fontSize = textSize(flatStyle, text, {
    textScale: allowFontScaling ? textScale : 1,
    width,
  });
  const { fontSize: fullSize = fontSize, lineHeight } = flatStyle;
  if (fontSize === fullSize) return designedStyle;
  return [
    designedStyle,
    { fontSize, lineHeight: lineHeight && (lineHeight * fontSize) / fullSize },
  ];
}
