import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { strings } from '../../services/string_service';
import { alertRed } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { useReducedMotion } from '../ui_library/motion/motion';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { RowSlide } from './row_slide';
import type { RowPhase } from './row_slide';

const gap = 8;

/** A row that a finger slides aside to remove it. It shuts again when the page scrolls. */
export function SlidingRow({
  scrollOffset,
  onRemove,
  children,
}: {
  scrollOffset: Animated.Value;
  onRemove: () => void;
  children: ReactNode;
}) {
  const isStill = useReducedMotion();
  const [phase, setPhase] = useState<RowPhase>('shut');
  const [slide] = useState(() => new RowSlide(setPhase));
  const [width, setWidth] = useState(0);
  useEffect(() => slide.follow(onRemove, isStill));
  useEffect(() => {
    if (phase !== 'aside') return;
    const listener = scrollOffset.addListener(slide.shut);
    return () => scrollOffset.removeListener(listener);
  }, [phase, scrollOffset, slide]);

  const isShut = phase === 'shut';
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        if (phase === 'leaving') return;
        slide.measure(nativeEvent.layout);
        setWidth(nativeEvent.layout.width);
      }}
      style={[styles.row, phase === 'leaving' && { height: slide.height }]}
    >
      <Animated.View
        {...slide.panHandlers}
        style={[keepsFinger, !isShut && styles.inert, { transform: [{ translateX: slide.x }] }]}
      >
        {children}
      </Animated.View>
      {!isShut && (
        <Animated.View
          style={[
            styles.action,
            { transform: [{ translateX: Animated.add(slide.x, width + gap) }] },
          ]}
        >
          <PressableSurface
            role="button"
            onPress={() => {
              slide.shut();
              onRemove();
            }}
            style={[styles.button, { width: width / 3 - gap }]}
          >
            <AppText style={styles.label}>{strings.shared.remove}</AppText>
          </PressableSurface>
        </Animated.View>
      )}
    </Animated.View>
  );
}

// The browser keeps only the scrolling up and down to itself.
const keepsFinger = Platform.OS === 'web' && ({ touchAction: 'pan-y' } as ViewStyle);

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  // A tap on a row that is aside only shuts it.
  inert: { pointerEvents: 'box-only' },
  action: { ...StyleSheet.absoluteFill, top: 8, bottom: 8, backgroundColor: alertRed },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  label: { color: 'white' },
});
