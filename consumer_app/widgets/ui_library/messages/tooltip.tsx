import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { systemBack } from '../../../platform/system_back';
import { argb } from '../../../shared/app_colors';
import { isByKeyboard } from '../../../shared/keyboard_focus';
import { AppText } from '../text/app_text';

/** How long the tooltip stays visible after a tap, in milliseconds. */
const readingTime = 4_000;

type Reason = 'pointed at' | 'focused' | 'tapped';

/** Explains a symbol: shows `message` while the symbol is hovered or focused by keyboard, or for 4 s after a tap. */
export function Tooltip({
  message,
  side = 'left',
  children,
}: {
  message: string;
  /** The direction in which the tooltip extends from the symbol. */
  side?: 'left' | 'right';
  children: ReactNode;
}) {
  const [reasons, setReasons] = useState<readonly Reason[]>([]);
  const addReason = (reason: Reason) => () => setReasons((previous) => [...previous, reason]);
  const removeReason = (reason: Reason) => () =>
    setReasons((previous) => previous.filter((each) => each !== reason));
  const isTapped = reasons.includes('tapped');
  // If the tooltip was opened by mouse or keyboard, the Escape key closes the tooltip, not the page. If it was opened
  // by a tap, Android's back button closes the page as usual.
  const closesOnEscape = reasons.some((reason) => reason !== 'tapped');

  useEffect(() => {
    if (!isTapped) return;
    const timer = setTimeout(removeReason('tapped'), readingTime);
    return () => clearTimeout(timer);
  }, [isTapped]);
  useEffect(() => {
    if (!closesOnEscape) return;
    return systemBack.listen(() => {
      setReasons([]);
      return true;
    });
  }, [closesOnEscape]);

  return (
    <Pressable
      role="button"
      aria-label={message}
      onPress={addReason('tapped')}
      onHoverIn={addReason('pointed at')}
      onHoverOut={removeReason('pointed at')}
      onFocus={(event) => isByKeyboard(event) && addReason('focused')()}
      onBlur={removeReason('focused')}
      style={styles.symbol}
    >
      {children}
      {reasons.length > 0 && (
        <View
          aria-hidden
          style={[styles.container, side === 'left' ? styles.toLeft : styles.toRight]}
        >
          <View style={styles.bubble}>
            <AppText style={styles.words}>{message}</AppText>
          </View>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  symbol: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  container: { position: 'absolute', top: '100%', width: 280, zIndex: 1, pointerEvents: 'none' },
  toLeft: { right: 0, alignItems: 'flex-end' },
  toRight: { left: 0, alignItems: 'flex-start' },
  bubble: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 4,
    backgroundColor: argb(0xe6383838),
  },
  words: { color: 'white' },
});
