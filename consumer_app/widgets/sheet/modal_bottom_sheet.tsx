import { useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '../../shared/theme_context';
import { useSnackBarInset } from '../ui_library/messages/snack_bar_inset';
import { linearEasing, animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { SheetHandle } from './handle';
import { slideTime, useLeavingProgress } from './leaving_progress';
import { ModalBarrier } from './modal_barrier';
import { useModalFocus } from './use_modal_focus';
import { PullArea } from './pull_area';
import type { PullHandlers } from './pull_handlers';
import { closesOnRelease } from './closes_on_release';
import { SheetBody } from './sheet_body';
import { SheetFrameContext } from './sheet_frame';

const maxHeightShare = 0.9;
const handleSpace = 16 + 5 + 16;

/** Screen readers read this when a sheet opens, except on iOS. */
export const sheetLabel = Platform.OS === 'ios' ? '' : 'Dialog';

export interface SheetStyle {
  backgroundColor?: string;
  showHandle?: boolean;
}

/**
 * A sheet that slides in from the bottom, as high as its content if that fits. The customer can drag it down to close
 * it.
 */
export function ModalBottomSheet({
  close,
  backgroundColor,
  showHandle = true,
  children,
}: SheetStyle & { close: () => void; children: ReactNode }) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [availableHeight, setAvailableHeight] = useState(window.height);
  const { visibleShare, height, handlers, measure } = useSheetSlide(window.height, close);
  const surface = useModalFocus();
  const raiseMessages = useSnackBarInset();

  const maxHeight = Math.floor(availableHeight * maxHeightShare);
  const maxContentHeight = maxHeight - insets.bottom - (showHandle ? handleSpace : 0);
  const frame = useMemo(
    () => ({ isDialog: false, close: () => close(), maxHeight: maxContentHeight }),
    [close, maxContentHeight],
  );
  const translateY = Animated.multiply(height, Animated.subtract(1, visibleShare));

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ModalBarrier opacity={visibleShare} onPress={close} />
      <View
        style={styles.space}
        onLayout={(event) => setAvailableHeight(event.nativeEvent.layout.height)}
      >
        <Animated.View
          onLayout={(event) => {
            measure(event.nativeEvent.layout.height);
            raiseMessages(event);
          }}
          style={{ transform: [{ translateY }] }}
        >
          <PullArea handlers={handlers} style={[styles.surface, { backgroundColor }]}>
            <View
              ref={surface}
              role="dialog"
              aria-modal
              aria-label={sheetLabel}
              style={{
                maxHeight,
                paddingBottom: insets.bottom,
                backgroundColor: theme.colors.surface,
              }}
            >
              {showHandle && (
                <View style={styles.handle}>
                  <SheetHandle />
                </View>
              )}
              <SheetFrameContext value={frame}>
                <SheetBody maxHeight={maxContentHeight}>{children}</SheetBody>
              </SheetFrameContext>
            </View>
          </PullArea>
        </Animated.View>
      </View>
    </KeyboardAvoidingView>
  );
}

/** Manages the position of the sheet: 0 is below the screen, 1 is fully open. */
function useSheetSlide(screenHeight: number, close: () => void) {
  const isMotionReduced = useReducedMotion();
  const leavingProgress = useLeavingProgress();
  const [position] = useState(() => new Animated.Value(0));
  // The height of the sheet. Until the sheet is measured, this is the height of the screen.
  const [height] = useState(() => new Animated.Value(screenHeight));
  const latest = useRef({ height: screenHeight, position: 1, hasOpened: false });
  const visibleShare = useMemo(
    () => Animated.multiply(position, leavingProgress),
    [position, leavingProgress],
  );

  const open = (duration: number) =>
    animateTo(position, 1, isMotionReduced ? 0 : duration, linearEasing).start();

  const measure = (measured: number) => {
    latest.current.height = Math.max(1, measured);
    height.setValue(measured);
    if (latest.current.hasOpened) return;
    latest.current.hasOpened = true;
    open(slideTime);
  };

  const startPosition = useRef(1);
  const handlers: PullHandlers = {
    onPullStart() {
      startPosition.current = 1;
      position.stopAnimation((value) => (startPosition.current = value));
      return true;
    },
    onPull(distance) {
      const newPosition = startPosition.current - distance / latest.current.height;
      latest.current.position = Math.min(1, Math.max(0, newPosition));
      position.setValue(latest.current.position);
    },
    onPullEnd(speed) {
      const { position: reached } = latest.current;
      if (closesOnRelease(speed, reached)) close();
      else open(slideTime * (1 - reached));
    },
    onPullCancel: () => open(slideTime),
  };
  return { visibleShare, height, handlers, measure };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  space: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'box-none' },
  surface: { borderTopLeftRadius: 6, borderTopRightRadius: 6, overflow: 'hidden' },
  handle: { paddingVertical: 16 },
});
