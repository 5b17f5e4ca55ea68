import { StyleSheet, View } from 'react-native';
import { ModalBarrier } from '../sheet/modal_barrier';
import { ErrorText } from '../ui_library/messages/error_text';
import { CustomAppBar } from '../ui_library/page/custom_app_bar';

/** Stands in for a page that could not be loaded or drawn, or may not be seen. It can be left like any other. */
export const FailedPage = ({
  message,
  onRetry,
}: {
  message?: string;
  /** Where another attempt can help. */
  onRetry?: () => void;
}) => (
  <View style={styles.page}>
    <CustomAppBar elevated={false} />
    <View style={styles.message}>
      <ErrorText message={message} onTap={onRetry} />
    </View>
  </View>
);

/** The same for a sheet or dialog. A tap outside closes it, whatever the failed one allowed. */
export const FailedOverlay = ({
  onRetry,
  onClose,
}: {
  onRetry: () => void;
  onClose: () => void;
}) => (
  <View style={styles.overlay}>
    <View style={StyleSheet.absoluteFill}>
      <ModalBarrier shown={1} onPress={onClose} />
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
