import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  useWindowDimensions,
} from 'react-native';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb, separatorGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { animateTo } from '../motion/motion';
import { PressableSurface } from '../buttons/pressable_surface';
import { TextOrView } from '../text/text_or_view';
import { ListBox } from './list_box';

export interface DropdownMenuItem<T> {
  readonly value: T;
  readonly text: string;
  /** A view to show instead of the text. */
  readonly child?: ReactNode;
}

export interface Anchor {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const screenMargin = 8;

/** The open menu of a drop-down list. Covers its button, but never extends beyond the screen. */
export function DropdownMenu<T>({
  anchor,
  items,
  value,
  label,
  color,
  onChosen,
  onDismissed,
}: {
  anchor: Anchor;
  items: readonly DropdownMenuItem<T>[];
  value: T | undefined;
  /** Names the list for screen readers. */
  label: string | undefined;
  color: string;
  onChosen: (item: DropdownMenuItem<T>) => void;
  onDismissed: () => void;
}) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const list = useRef<ScrollViewInstance>(null);
  const { colors } = useTheme();
  const [opacity] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState<number>();

  const minTop = insets.top + screenMargin;
  const maxBottom = window.height - insets.bottom - screenMargin;
  const top = Math.max(minTop, Math.min(anchor.y, maxBottom - (height ?? 0)));
  const width = Math.min(Math.max(anchor.width, 184), window.width - 2 * screenMargin);
  const left = Math.max(screenMargin, Math.min(anchor.x, window.width - screenMargin - width));

  const show = (event: LayoutChangeEvent) => {
    setHeight(event.nativeEvent.layout.height);
    animateTo(opacity, 1, 120).start();
  };

  return (
    <View style={styles.screen}>
      <Pressable aria-hidden tabIndex={-1} onPress={onDismissed} style={StyleSheet.absoluteFill} />
      <Animated.View
        onLayout={show}
        style={[
          styles.menu,
          {
            top,
            left,
            width,
            maxHeight: maxBottom - minTop,
            opacity,
            backgroundColor: colors.surface,
          },
        ]}
      >
        <ScrollView ref={list}>
          <ListBox label={label}>
            {items.map((item) => {
              const isChosen = item.value === value;
              return (
                <PressableSurface
                  key={item.text}
                  role="option"
                  aria-selected={isChosen}
                  onPress={() => onChosen(item)}
                  onLayout={({ nativeEvent }) => {
                    if (isChosen)
                      list.current?.scrollTo({ y: nativeEvent.layout.y - 96, animated: false });
                  }}
                  style={[styles.item, isChosen && styles.chosen]}
                >
                  <TextOrView style={{ color }}>{item.child ?? item.text}</TextOrView>
                </PressableSurface>
              );
            })}
          </ListBox>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  menu: {
    position: 'absolute',
    borderRadius: 3,
    overflow: 'hidden',
    boxShadow: `0px 4px 16px ${argb(0x3d000000)}`,
  },
  item: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  chosen: { backgroundColor: separatorGrey },
});
