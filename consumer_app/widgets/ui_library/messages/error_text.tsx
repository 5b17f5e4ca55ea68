import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeapService } from '../../../services/heap_service';
import { strings } from '../../../services/string_service';
import { AppText } from '../text/app_text';
import { PressableSurface } from '../buttons/pressable_surface';

function shownText(message: string | undefined, canRetry: boolean): string {
  if (message) return message;
  const { somethingWentWrong, somethingWentWrongTapToRefresh } = strings.shared;
  return canRetry ? somethingWentWrongTapToRefresh : somethingWentWrong;
}

/** Replaces content that failed to load. A tap calls `onTap` to retry. */
export function ErrorText({
  message,
  richText,
  onTap,
}: {
  message?: string | undefined;
  richText?: ReactNode;
  onTap?: (() => void) | undefined;
}) {
  const text = shownText(message, onTap !== undefined);
  const content = richText ?? <AppText style={styles.text}>{text}</AppText>;
  if (!onTap) return <View style={styles.area}>{content}</View>;

  const retry = () => {
    const properties = { message: richText === undefined ? text : message };
    HeapService.instance().track('tap_retry_error_text', { properties: () => properties });
    onTap();
  };
  return (
    <PressableSurface role="button" onPress={retry} style={styles.area}>
      {content}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  area: { padding: 50, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
