import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppIcon } from '../../icons/app_icon';
import { PressableSurface } from '../buttons/pressable_surface';
import { trackedTap } from '../buttons/tracked_tap';
import type { TapEvent } from '../buttons/tracked_tap';
import { NarrowTextBounds } from '../text/text_bounds';
import { TextOrView } from '../text/text_or_view';

const gap = 16;
const arrowWidth = 24;

interface CustomListTileProps extends TapEvent {
  eventName: string | undefined;
  title: ReactNode;
  trailing?: ReactNode;
  /** The width of `trailing`. If a word of the title is too long for the space beside it, the title shrinks. */
  trailingWidth?: number;
  onTap?: (() => void) | undefined;
  /** Set to true or false if the tile is one of several options. Screen readers then treat it as a radio button. */
  isChosen?: boolean;
}

export function CustomListTile({
  title,
  trailing,
  trailingWidth = arrowWidth,
  onTap,
  isChosen,
  ...event
}: CustomListTileProps) {
  const content = (
    <>
      <View style={styles.title}>
        <NarrowTextBounds margins={trailing ? trailingWidth + gap : 0}>
          <TextOrView>{title}</TextOrView>
        </NarrowTextBounds>
      </View>
      {trailing}
    </>
  );
  if (!onTap) return <View style={styles.tile}>{content}</View>;
  return (
    <PressableSurface
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      onPress={trackedTap(event, onTap)}
      style={styles.tile}
    >
      {content}
    </PressableSurface>
  );
}

/** A tile with an arrow at its end, which shows that a tap opens more, such as a page or a sheet. */
export function ActionListTile({
  text,
  richText,
  largeText = false,
  ...tile
}: Omit<CustomListTileProps, 'title' | 'trailing' | 'trailingWidth'> & {
  text?: string;
  richText?: ReactNode;
  largeText?: boolean;
}) {
  const title = <TextOrView role={largeText ? 'headlineMedium' : 'bodyMedium'}>{text}</TextOrView>;
  return (
    <CustomListTile
      {...tile}
      title={richText ?? title}
      trailing={<AppIcon name="chevronRight" />}
    />
  );
}

const styles = StyleSheet.create({
  tile: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap,
    paddingVertical: 8,
  },
  title: { flex: 1 },
});
