import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useTapHighlight } from '../pictures/use_tap_highlight';
import { TouchOnlyPressable } from '../ui_library/buttons/touch_only_pressable';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

interface ItemCardProps {
  cover: ReactNode;
  actions: ReactNode;
  /** The name of the card for screen readers. Needed if `onTap` is set and the picture in `cover` has no label. */
  label?: string | undefined;
  /** If omitted, the card can't be pressed. */
  onTap?: (() => void) | undefined;
  showTapHighlight?: boolean;
  /** Adds the page's horizontal padding. */
  padded?: boolean;
  eventName?: string | undefined;
  eventProperties?: (() => EventProperties) | undefined;
  spacing?: number;
  /** Makes the card 3.5 times as wide as high, or higher if the texts need more space. */
  hasCardShape?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A card with a picture on the left, and texts and buttons on the right. On phones with a large text size, the texts
 * and buttons are below the picture.
 */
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
  hasCardShape = false,
  style,
}: ItemCardProps) {
  const marginHorizontal = useHorizontalPagePadding();
  const { pressHandlers, overlay } = useTapHighlight();
  const isStacked = useHasLargeText();
  const boxStyle = [
    isStacked ? styles.stack : [styles.row, { gap: spacing }],
    padded && { marginHorizontal },
    style,
  ];
  const coverStyle = isStacked ? styles.wideCover : styles.half;
  const sideContent = (
    <>
      <View style={!isStacked && styles.half}>
        <NarrowTextBounds {...(!isStacked && { share: 0.5, margins: spacing / 2 })}>
          {actions}
        </NarrowTextBounds>
      </View>
      {hasCardShape && !isStacked && <View style={[styles.strut, { marginLeft: -spacing }]} />}
    </>
  );

  if (!onTap) {
    return (
      <View style={boxStyle}>
        <View style={coverStyle}>{cover}</View>
        {sideContent}
      </View>
    );
  }
  const press = trackedTap({ eventName, eventProperties }, onTap);
  return (
    <TouchOnlyPressable onPress={press} {...pressHandlers} style={boxStyle}>
      <Pressable
        role="button"
        aria-label={label}
        onPress={press}
        {...pressHandlers}
        style={coverStyle}
      >
        {cover}
      </Pressable>
      {sideContent}
      {showTapHighlight && overlay}
    </TouchOnlyPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  stack: { gap: 8 },
  wideCover: { aspectRatio: 16 / 9 },
  half: { flex: 1 },
  // Gives the card a minimum height in proportion to its width. This works because `paddingTop` in percent is relative
  // to the width, not to the height.
  strut: { paddingTop: `${100 / 3.5}%` },
});
