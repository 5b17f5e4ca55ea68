import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { HeapService } from '../../services/heap_service';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from './pressable_surface';
import { Words } from './words';

interface Tracked {
  eventName: string;
  eventProperties?: (() => EventProperties) | undefined;
}

export interface CustomListTileProps extends Tracked {
  title: ReactNode;
  trailing?: ReactNode;
  onTap?: (() => void) | undefined;
}

/** The action of a tile, preceded by its analytics event. */
export const trackedTap =
  ({ eventName, eventProperties }: Tracked, onTap: () => void) =>
  () => {
    HeapService.instance().track(eventName, eventProperties && { properties: eventProperties });
    onTap();
  };

export function CustomListTile({ title, trailing, onTap, ...event }: CustomListTileProps) {
  const content = (
    <>
      <View style={styles.title}>
        <Words>{title}</Words>
      </View>
      {trailing}
    </>
  );
  if (!onTap) return <View style={styles.tile}>{content}</View>;
  return (
    <PressableSurface role="button" onPress={trackedTap(event, onTap)} style={styles.tile}>
      {content}
    </PressableSurface>
  );
}

/** A text that opens something. */
export function ActionListTile({
  text,
  richText,
  largeText = false,
  ...tile
}: Omit<CustomListTileProps, 'title' | 'trailing'> & {
  text?: string;
  richText?: ReactNode;
  largeText?: boolean;
}) {
  const title = <Words role={largeText ? 'headlineMedium' : 'bodyMedium'}>{text}</Words>;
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
    gap: 16,
    paddingVertical: 8,
  },
  title: { flex: 1 },
});
