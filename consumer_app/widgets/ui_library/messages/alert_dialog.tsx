import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from '../../../shared/theme_context';
import { showDialog } from './dialog';
import type { DialogOptions } from './dialog';
import { PressableSurface } from '../buttons/pressable_surface';
import { BusyContent } from '../progress/busy_content';
import { trackedTap } from '../buttons/tracked_tap';
import type { TapEvent } from '../buttons/tracked_tap';
import { TextOrView } from '../text/text_or_view';

/** A text button for the bottom of a dialog. Tracks its analytics event, if it has one, before it calls `onPressed`. */
export function DialogButton({
  label,
  onPressed,
  color,
  isBusy = false,
  ...event
}: TapEvent & {
  label: ReactNode;
  onPressed: () => void;
  color?: string | undefined;
  /** Shows a spinner instead of the label. Taps still call `onPressed`. */
  isBusy?: boolean | undefined;
}) {
  const { colors, button } = useTheme();
  return (
    <PressableSurface
      role="button"
      onPress={trackedTap(event, onPressed)}
      style={[styles.button, { paddingHorizontal: button.paddingHorizontal }]}
    >
      <BusyContent isBusy={isBusy}>
        <TextOrView role="labelLarge" style={{ color: color ?? colors.primary }}>
          {label}
        </TextOrView>
      </BusyContent>
    </PressableSurface>
  );
}

/** The layout of a dialog. Long content scrolls, while the buttons stay visible. */
export function AlertDialog({
  title,
  content,
  actions,
}: {
  title?: ReactNode;
  content?: ReactNode;
  actions?: ReactNode;
}) {
  const { colors, dialog } = useTheme();
  return (
    <View style={styles.space}>
      <View
        style={[styles.surface, { backgroundColor: colors.surface, borderRadius: dialog.radius }]}
      >
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={styles.texts}
          keyboardShouldPersistTaps="handled"
        >
          <TextOrView isHeading style={dialog.title}>
            {title}
          </TextOrView>
          <TextOrView style={dialog.content}>{content}</TextOrView>
        </ScrollView>
        <View style={styles.actions}>{actions}</View>
      </View>
    </View>
  );
}

export interface AlertButton<R> extends TapEvent {
  label: string;
  /** The value that `showAlertDialog` returns if this button closes the dialog. */
  result?: R;
  /** Called when the button is pressed. The dialog closes before that, unless `staysOpen` is set. */
  onPressed?: () => void;
  /** Keeps the dialog open after a tap on this button. */
  staysOpen?: boolean;
  color?: string;
}

interface AlertOptions<R> extends Pick<DialogOptions<R>, 'dismissible' | 'onBack'> {
  title?: string;
  content?: ReactNode;
  buttons: readonly AlertButton<R>[];
}

/**
 * Shows a dialog. Returns the result of the pressed button. If the customer dismisses the dialog, returns `undefined`,
 * or the value from `onBack`.
 */
export const showAlertDialog = <R = undefined,>({
  title,
  content,
  buttons,
  ...options
}: AlertOptions<R>): Promise<R | undefined> =>
  showDialog<R>(
    (close) => (
      <AlertDialog
        title={title}
        content={content}
        actions={buttons.map(({ result, onPressed, staysOpen = false, ...button }) => (
          <DialogButton
            key={button.label}
            {...button}
            onPressed={() => {
              if (!staysOpen) close(result);
              onPressed?.();
            }}
          />
        ))}
      />
    ),
    { ...options, label: title },
  );

const styles = StyleSheet.create({
  space: {
    width: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    padding: 24,
    pointerEvents: 'box-none',
  },
  surface: { width: '100%', maxWidth: 420, flexShrink: 1, overflow: 'hidden' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 16, gap: 16 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 8,
    paddingBottom: 8,
  },
  button: { minHeight: 44, justifyContent: 'center' },
});
