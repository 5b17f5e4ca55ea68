import { useEffect, useState, useSyncExternalStore } from 'react';
import {
  AccessibilityInfo,
  Animated,
  KeyboardAvoidingView,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb, darkGrey } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';
import { PressableSurface } from '../buttons/pressable_surface';
import { SnackBarMotion } from './snack_bar_motion';
import { snackBarPlace } from './snack_bar_place';
import { snackBarQueue } from './snack_bar_queue';
import type { SnackBarEntry } from './snack_bar_queue';

export { showSnackBar } from './snack_bar_queue';

const usualDuration = 4000;

/** Shows the app's snack bars. It stands once, above all pages. */
export function SnackBarHost({ bottomOffset = 0 }: { bottomOffset?: number }) {
  const { bottom } = useSafeAreaInsets();
  const entry = useSyncExternalStore(
    snackBarQueue.follow,
    snackBarQueue.current,
    snackBarQueue.current,
  );
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      {/* Stays while it is empty: browsers announce only what changes inside. */}
      <View
        aria-live="polite"
        onLayout={({ nativeEvent: { layout } }) =>
          snackBarPlace.moveTo(layout.height > 0 ? layout.y : undefined)
        }
        style={[styles.place, { marginBottom: bottom + bottomOffset }]}
      >
        {entry && <SnackBar key={entry.id} entry={entry} />}
      </View>
    </KeyboardAvoidingView>
  );
}

function SnackBar({ entry }: { entry: SnackBarEntry }) {
  const { id, message, action, color = darkGrey, duration = usualDuration } = entry;
  const [motion] = useState(() => new SnackBarMotion(() => snackBarQueue.remove(id)));

  useEffect(() => {
    motion.enter();
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message);
    const timer = setTimeout(() => motion.leave(), duration);
    return () => clearTimeout(timer);
  }, [duration, message, motion]);

  const rise = motion.shown.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <Animated.View
      {...motion.panHandlers}
      style={[
        styles.bar,
        {
          backgroundColor: color,
          opacity: motion.shown,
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
  place: { alignItems: 'center', pointerEvents: 'box-none' },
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
