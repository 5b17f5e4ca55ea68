import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, KeyboardAvoidingView, StyleSheet } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb, darkGrey } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';
import { PressableSurface } from '../buttons/pressable_surface';
import { animateTo, useReducedMotion } from '../motion/motion';
import { snackBarInset } from './snack_bar_inset';
import { SnackBarMotion } from './snack_bar_motion';
import { snackBarPosition } from './snack_bar_position';
import { snackBarQueue } from './snack_bar_queue';
import type { SnackBarEntry } from './snack_bar_queue';
import { useVoiceOver } from './use_voice_over';

export { showSnackBar } from './snack_bar_queue';

const defaultDuration = 4000;

/** Shows the app's snack bars. Rendered once, on top of all pages. */
export function SnackBarHost() {
  const entry = useSyncExternalStore(
    snackBarQueue.subscribe,
    snackBarQueue.current,
    snackBarQueue.current,
  );
  const { measure, translateY } = useLift();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      {/* Always mounted, even without a message: browsers only announce changes inside an existing live region. */}
      <Animated.View
        aria-live="polite"
        onLayout={measure}
        style={[styles.container, { transform: [{ translateY }] }]}
      >
        {entry && <SnackBar key={entry.id} entry={entry} />}
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

/** Moves the snack bar above the bars and sheets at the bottom of the screen, but never beyond the top edge. */
function useLift() {
  const { top, bottom } = useSafeAreaInsets();
  const inset = useSyncExternalStore(
    snackBarInset.subscribe,
    snackBarInset.height,
    snackBarInset.height,
  );
  const isMotionReduced = useReducedMotion();
  const [translateY] = useState(() => new Animated.Value(0));
  const [layoutY, setLayoutY] = useState<number>();
  const wasShown = useRef(false);

  useEffect(() => {
    const lift = Math.min(Math.max(inset, bottom), (layoutY ?? Infinity) - top);
    snackBarPosition.moveTo(layoutY === undefined ? undefined : layoutY - lift);
    animateTo(translateY, -lift, wasShown.current && !isMotionReduced ? 200 : 0).start();
    wasShown.current = layoutY !== undefined;
  }, [bottom, inset, isMotionReduced, layoutY, top, translateY]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setLayoutY(layout.height > 0 ? layout.y : undefined);
  return { measure, translateY };
}

function SnackBar({ entry }: { entry: SnackBarEntry }) {
  const { id, message, action, color = darkGrey, duration = defaultDuration } = entry;
  const [motion] = useState(() => new SnackBarMotion(() => snackBarQueue.remove(id)));

  useVoiceOver(message);
  useEffect(() => {
    motion.enter();
    const timer = setTimeout(() => motion.leave(), duration);
    return () => clearTimeout(timer);
  }, [duration, motion]);

  const rise = motion.visibility.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <Animated.View
      {...motion.panHandlers}
      style={[
        styles.bar,
        {
          backgroundColor: color,
          opacity: motion.visibility,
          transform: [{ translateY: rise }, ...motion.drag.getTranslateTransform()],
        },
      ]}
    >
      <AppText style={styles.message}>{message}</AppText>
      {action && (
        <PressableSurface
          role="button"
          onPress={() => {
            action.onPress();
            motion.leave();
          }}
          style={styles.action}
        >
          <AppText role="labelLarge" style={styles.actionLabel}>
            {action.label}
          </AppText>
        </PressableSurface>
      )}
    </Animated.View>
  );
}

const white = argb(0xffffffff);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  container: { alignItems: 'center', pointerEvents: 'box-none' },
  bar: {
    width: '94%',
    maxWidth: 600,
    minHeight: 48,
    marginBottom: 12,
    paddingHorizontal: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    borderRadius: 3,
    boxShadow: `0px 3px 8px ${argb(0x3d000000)}`,
  },
  message: { flexGrow: 1, flexShrink: 1, flexBasis: 160, paddingVertical: 14, color: white },
  action: { minHeight: 44, justifyContent: 'center', marginLeft: 'auto', paddingHorizontal: 8 },
  actionLabel: { color: white },
});
