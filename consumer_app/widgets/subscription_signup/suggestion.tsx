import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { TallPicture } from './tall_picture';

const pictureHeight = 175;

/** Suggests something to do until the first case arrives. */
export function Suggestion({
  title,
  text,
  picture,
  isPictureFirst = false,
  children,
}: {
  title: string;
  text: string;
  picture: string;
  isPictureFirst?: boolean;
  /** The button to follow the suggestion. */
  children: ReactNode;
}) {
  const isStacked = useHasLargeText();
  return (
    <View
      style={[styles.suggestion, !isStacked && (isPictureFirst ? styles.reversed : styles.row)]}
    >
      <NarrowTextBounds margins={isStacked ? 0 : (pictureHeight * 2) / 3 + 16}>
        <View style={[styles.texts, !isStacked && styles.beside]}>
          <AppText role="headlineMedium">{title}</AppText>
          <AppText>{text}</AppText>
          {children}
        </View>
      </NarrowTextBounds>
      <TallPicture url={picture} height={pictureHeight} />
    </View>
  );
}

const styles = StyleSheet.create({
  suggestion: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  reversed: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'flex-end' },
  texts: { gap: 16 },
  beside: { flexShrink: 1, flexGrow: 1, maxWidth: 300 },
});
