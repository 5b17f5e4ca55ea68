import { StyleSheet, View } from 'react-native';
import { ModalBarrier } from '../sheet/modal_barrier';
import { ErrorText } from '../ui_library/messages/error_text';
import { CustomAppBar } from '../ui_library/page/custom_app_bar';

/**
 * Replaces a page that can't be shown, for example because it failed to load. Has a back button if there is a page to
 * return to.
 */
export const FailedPage = ({
  message,
  onRetry,
}: {
  message?: string;
  /** Set if a retry can help. */
  onRetry?: () => void;
}) => (
  <View style={styles.page}>
    <CustomAppBar elevated={false} />
    <View style={styles.message}>
      <ErrorText message={message} onTap={onRetry} />
    </View>
  </View>
);

/**
 * Replaces a sheet or dialog that failed to render. A tap outside always closes it, even if the original wasn't
 * dismissible.
 */
export const FailedOverlay = ({
  onRetry,
  onClose,
}: {
  onRetry: () => void;
  onClose: () => void;
}) => (
  <View style={styles.overlay}>
    <View style={StyleSheet.absoluteFill}>
      <ModalBarrier opacity={1} onPress={onClose} />
    </View>
    <View style={styles.panel}>
      <ErrorText onTap={onRetry} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  message: { flex: 1, justifyContent: 'center' },
  overlay: { flex: 1, justifyContent: 'center', padding: 24 },
  panel: { borderRadius: 6, backgroundColor: 'white' },
});
