import { useTheme } from '../../../shared/theme_context';
import { useVoiceOver } from '../messages/use_voice_over';
import { AppText } from '../text/app_text';

/** The error below a form field, also announced by screen readers. */
export function FieldError({ children }: { children: string }) {
  const { colors } = useTheme();
  useVoiceOver(children);
  return (
    <AppText
      role="labelSmall"
      aria-live="polite"
      style={{ marginTop: 6, marginHorizontal: 10, color: colors.error }}
    >
      {children}
    </AppText>
  );
}
