import { createContext, useContext, useMemo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { StyleProp, TextProps, TextStyle } from 'react-native';
import { AppPadding } from '../../../shared/app_padding';
import { useIsTablet } from '../../../shared/theme_context';
import { textSize } from './text_size';
import type { TextRoom } from './text_size';

const TextRoomContext = createContext<TextRoom>({ textScale: 1, width: Infinity });

export const useTextRoom = (): TextRoom => useContext(TextRoomContext);

/** Stands around all pages: a text can be as wide as their content. */
export function PageTextRoom({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const width = window.width - 2 * AppPadding.horizontalPagePadding(window);
  const textScale = window.fontScale;
  const room = useMemo(() => ({ textScale, width }), [textScale, width]);
  return <TextRoomContext value={room}>{children}</TextRoomContext>;
}

/** Stands around texts that have only a share of that, less the margins around them. */
export function NarrowTextRoom({
  share = 1,
  margins = 0,
  children,
}: {
  share?: number;
  margins?: number;
  children: ReactNode;
}) {
  const { textScale, width } = useTextRoom();
  const room = useMemo(
    () => ({ textScale, width: width * share - margins }),
    [textScale, width, share, margins],
  );
  return <TextRoomContext value={room}>{children}</TextRoomContext>;
}

/** On a phone much larger text needs the whole width: what stands side by side moves below each other. */
export function useHasLargeText(): boolean {
  const { textScale } = useTextRoom();
  return !useIsTablet() && textScale > 1.4;
}

/** The look of a text at the size that suits the customer and its room. */
export function useTextLook(
  full: StyleProp<TextStyle>,
  { allowFontScaling = true, children }: Pick<TextProps, 'allowFontScaling' | 'children'>,
): StyleProp<TextStyle> {
  const { textScale, width } = useTextRoom();
  const look = StyleSheet.flatten(full) ?? {};
  const text = typeof children === 'string' ? children : '';
  const fontSize = textSize(look, text, { textScale: allowFontScaling ? textScale : 1, width });
  const { fontSize: fullSize = fontSize, lineHeight } = look;
  if (fontSize === fullSize) return full;
  return [full, { fontSize, lineHeight: lineHeight && (lineHeight * fontSize) / fullSize }];
}
