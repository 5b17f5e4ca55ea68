import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { useTapHighlight } from '../pictures/tap_highlight';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { useIsStacked } from './card_layout';

interface ItemCardProps {
  cover: ReactNode;
  actions: ReactNode;
  /** Names the button that the card is, where its cover does not. */
  label?: string | undefined;
  /** Without it the card takes no taps. */
  onTap?: (() => void) | undefined;
  showTapHighlight?: boolean;
  /** Keeps the page's margins. */
  padded?: boolean;
  eventName?: string | undefined;
  eventProperties?: (() => EventProperties) | undefined;
  spacing?: number;
  style?: StyleProp<ViewStyle>;
}

/** A cover on the left, texts and buttons on the right, and all of it opens the item. */
export function ItemCard({
  cover,
  actions,
  label,
  onTap,
  showTapHighlight = true,
  padded = false,
  eventName,
  eventProperties,
  spacing = 16,
  style,
}: ItemCardProps) {
  const marginHorizontal = useHorizontalPagePadding();
  const { touches, veil } = useTapHighlight();
  const isStacked = useIsStacked();
  const box = [
    isStacked ? styles.stack : [styles.row, { gap: spacing }],
    padded && { marginHorizontal },
    style,
  ];
  const coverBox = isStacked ? styles.wideCover : styles.half;
  const right = <View style={!isStacked && styles.half}>{actions}</View>;

  if (!onTap) {
    return (
      <View style={box}>
        <View style={coverBox}>{cover}</View>
        {right}
      </View>
    );
  }
  const press = trackedTap({ eventName, eventProperties }, onTap);
  // A button around other buttons would hide them from screen readers. So only the cover is one for
  // them, and the rest of the card merely reacts to fingers.
  return (
    <Pressable
      accessible={false}
      importantForAccessibility="no"
      tabIndex={-1}
      onPress={press}
      {...touches}
      style={box}
    >
      <Pressable role="button" aria-label={label} onPress={press} {...touches} style={coverBox}>
        {cover}
      </Pressable>
      {right}
      {showTapHighlight && veil}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  stack: { gap: 8 },
  wideCover: { aspectRatio: 16 / 9 },
  half: { flex: 1 },
});
