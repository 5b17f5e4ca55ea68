import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  StyleSheet,
  View,
  useWindowDimensions,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screen } from '../../platform/screen';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { isByKeyboard } from '../../shared/keyboard_focus';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import { useNavigator } from '../navigation/page_context';
import { useSnackBarInset } from '../ui_library/messages/snack_bar_inset';
import { useReducedMotion } from '../ui_library/motion/motion';
import { useScreenReader } from '../ui_library/use_screen_reader';
import { useLeavingProgress } from './leaving_progress';
import { ModalBarrier } from './modal_barrier';
import { sheetLabel } from './modal_bottom_sheet';
import { useModalFocus } from './use_modal_focus';
import { PullArea } from './pull_area';
import { SheetBody } from './sheet_body';
import { SheetFrameContext } from './sheet_frame';
import { SheetMotion } from './sheet_motion';
import { showVariableModalBottomSheetOrDialog } from './variable_height_modal';

/** Renders the content of a draggable sheet. If `isFullyOpen`, the sheet may cover the page: show a close button. */
export type DraggableSheetBuilder<R> = (
  close: (result?: R) => void,
  isFullyOpen: boolean,
) => ReactNode;

/**
 * Shows a list in a sheet. If the list is long, the sheet opens halfway, and grows or shrinks while the customer
 * scrolls. Put the scrolling part into a `SheetScrollView`. With a tab's `navigator`, the tab bar stays visible.
 */
const showDraggableScrollableSheet = <R = undefined,>(
  navigator: PageNavigator,
  builder: DraggableSheetBuilder<R>,
): Promise<R | undefined> =>
  navigator.show<R>('sheet', (close) => (
    <DraggableSheet close={close}>{(isFullyOpen) => builder(close, isFullyOpen)}</DraggableSheet>
  ));

/** Shows a list in a draggable sheet on phones, and in a dialog on tablets. Pass the caller's `useNavigator()`. */
export const showDraggableScrollableSheetOrDialog = <R = undefined,>(
  navigator: PageNavigator,
  builder: DraggableSheetBuilder<R>,
): Promise<R | undefined> =>
  DeviceService.instance().deviceType(screen.size()) === DeviceType.phone
    ? showDraggableScrollableSheet(navigator, builder)
    : showVariableModalBottomSheetOrDialog<R>((close) => builder(close, false));

function DraggableSheet({
  close,
  children,
}: {
  close: () => void;
  children: (isFullyOpen: boolean) => ReactNode;
}) {
  const { bottom: bottomInset, top } = useSafeAreaInsets();
  // The padding that keeps the content above the system's navigation bar. In a tab, the tab bar below the sheet already
  // has this padding.
  const bottom = useNavigator() === rootNavigator ? bottomInset : 0;
  const { height } = useWindowDimensions();
  const [availableHeight, setAvailableHeight] = useState(height - top);
  const [motion] = useState(() => new SheetMotion(availableHeight, () => close()));
  const isFullyOpen = useSyncExternalStore(motion.subscribe, motion.readFullyOpen);
  const { opacity, translateY } = useSheetPosition(motion, availableHeight);
  const frame = useMemo(
    () => ({ isDialog: false, close: () => close(), maxHeight: availableHeight - bottom }),
    [bottom, close, availableHeight],
  );
  const surface = useModalFocus();
  const raiseMessages = useSnackBarInset();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ModalBarrier opacity={opacity} onPress={close} />
      <View
        style={[styles.space, { marginTop: top }]}
        onLayout={(event) => {
          setAvailableHeight(event.nativeEvent.layout.height);
          motion.setAvailableHeight(event.nativeEvent.layout.height);
        }}
      >
        <Animated.View style={[styles.fill, { transform: [{ translateY }] }]}>
          <PullArea handlers={motion} style={styles.surface}>
            <View
              ref={surface}
              role="dialog"
              aria-modal
              aria-label={sheetLabel}
              // Open the sheet fully if the keyboard focuses a control, which may still be below the screen.
              onFocus={(event) => isByKeyboard(event) && motion.openFully()}
              onLayout={(event) => {
                motion.fitTo(event.nativeEvent.layout.height);
                raiseMessages(event);
              }}
              style={{ paddingBottom: bottom }}
            >
              <SheetFrameContext value={frame}>
                <SheetBody maxHeight={frame.maxHeight}>{children(isFullyOpen)}</SheetBody>
              </SheetFrameContext>
            </View>
          </PullArea>
        </Animated.View>
      </View>
    </KeyboardAvoidingView>
  );
}

/**
 * Returns two animated values: the opacity of the dimmed background and the vertical offset of the sheet. Both also
 * change while the sheet closes.
 */
function useSheetPosition(motion: SheetMotion, availableHeight: number) {
  const leavingProgress = useLeavingProgress();
  const isMotionReduced = useReducedMotion();
  const hasScreenReader = useScreenReader();
  useEffect(() => motion.setReducedMotion(isMotionReduced), [motion, isMotionReduced]);
  // Open the sheet fully for screen readers, which can't reach content below the edge of the screen.
  useEffect(() => {
    if (hasScreenReader) motion.openFully();
  }, [motion, hasScreenReader]);
  return useMemo(() => {
    const { animatedHeight } = motion;
    const dim = animatedHeight.interpolate({
      inputRange: [0, 100],
      outputRange: [0, 1],
      extrapolate,
    });
    return {
      opacity: Animated.multiply(dim, leavingProgress),
      translateY: Animated.subtract(
        availableHeight,
        Animated.multiply(animatedHeight, leavingProgress),
      ),
    };
  }, [leavingProgress, motion, availableHeight]);
}

const extrapolate = 'clamp';

const styles = StyleSheet.create({
  screen: { flex: 1 },
  space: { flex: 1, overflow: 'hidden', pointerEvents: 'box-none' },
  fill: { flex: 1 },
  surface: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: 'white',
  },
});
