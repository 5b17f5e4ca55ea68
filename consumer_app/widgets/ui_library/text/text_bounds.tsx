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

/** Stands around all pages: a text can be as wide as their content. */
export function PageTextBounds({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const width = window.width - 2 * AppPadding.horizontalPagePadding(window);
  const textScale = window.fontScale;
  const room = useMemo(() => ({ textScale, width }), [textScale, width]);
  return <TextBoundsContext value={room}>{children}</TextBoundsContext>;
}

/** Stands around texts that have only a share of that, less the margins around them. */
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
  const room = useMemo(
    () => ({ textScale, width: width * share - margins }),
    [textScale, width, share, margins],
  );
  return <TextBoundsContext value={room}>{children}</TextBoundsContext>;
}

/** On a phone much larger text needs the whole width: what stands side by side moves below each other. */
export function useHasLargeText(): boolean {
  const { textScale } = useTextBounds();
  return !useIsTablet() && textScale > 1.4;
}

/** The look of a text at the size that suits the customer and its room. */
export function useTextLook(
  full: StyleProp<TextStyle>,
  { allowFontScaling = true, children }: Pick<TextProps, 'allowFontScaling' | 'children'>,
): StyleProp<TextStyle> {
  const { textScale, width } = useTextBounds();
  const look = StyleSheet.flatten(full) ?? {};
  const text = typeof children === 'string' ? children : '';
  const fontSize = textSize(look, text, { textScale: allowFontScaling ? textScale : 1, width });
  const { fontSize: fullSize = fontSize, lineHeight } = look;
  if (fontSize === fullSize) return full;
  return [full, { fontSize, lineHeight: lineHeight && (lineHeight * fontSize) / fullSize }];
}
