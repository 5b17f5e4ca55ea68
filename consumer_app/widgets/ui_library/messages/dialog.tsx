import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { systemBack } from '../../../platform/system_back';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { useLeavingProgress } from '../../sheet/leaving_progress';
import { ModalBarrier } from '../../sheet/modal_barrier';
import { useModalFocus } from '../../sheet/use_modal_focus';
import { animateTo } from '../motion/motion';

type CloseDialog<R> = (result?: R) => void;

export interface DialogOptions<R> {
  /** If false, taps outside the dialog do nothing. This doesn't affect the system's back action. */
  dismissible?: boolean;
  /**
   * Called on the system's back action, instead of closing the dialog. Set if the dialog may have to stay open, or must
   * return a result.
   */
  onBack?: ((close: CloseDialog<R>) => void) | undefined;
  /** Names the dialog for screen readers. */
  label?: string | undefined;
}

/** Shows a view in the middle of the dimmed screen. Returns the value passed to `close`. */
export const showDialog = <R,>(
  builder: (close: CloseDialog<R>) => ReactNode,
  options: DialogOptions<R> = {},
): Promise<R | undefined> =>
  rootNavigator.show<R>('dialog', (close) => (
    <DialogOverlay {...options} close={close}>
      {builder(close)}
    </DialogOverlay>
  ));

function DialogOverlay<R>({
  dismissible = true,
  onBack,
  label = 'Dialog',
  close,
  children,
}: DialogOptions<R> & { close: CloseDialog<R>; children: ReactNode }) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const exitProgress = useLeavingProgress();
  const dialog = useModalFocus();
  const [enterProgress] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => Animated.multiply(enterProgress, exitProgress));

  useEffect(() => animateTo(enterProgress, 1, 150).start(), [enterProgress]);

  useEffect(() => {
    if (!onBack) return;
    return systemBack.listen(() => {
      // If another page has opened on top of the dialog, the back action closes that page as usual.
      if (!navigation.isFocused()) return false;
      onBack(close);
      return true;
    });
  }, [close, navigation, onBack]);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <View {...(!dismissible && keepFocusProps)} style={StyleSheet.absoluteFill}>
        <ModalBarrier opacity={opacity} onPress={() => dismissible && close()} />
      </View>
      <Animated.View
        style={[
          styles.container,
          { opacity, paddingTop: insets.top, paddingBottom: insets.bottom },
        ]}
      >
        <View ref={dialog} role="dialog" aria-modal aria-label={label} style={styles.dialog}>
          {children}
        </View>
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

// Props for the area around a dialog that isn't `dismissible`. Without them, a click there would take the browser's
// focus out of the dialog.
const keepFocusProps = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  dialog: { width: '100%', maxHeight: '100%', alignItems: 'center', pointerEvents: 'box-none' },
});
