import { StyleSheet, View } from 'react-native';
import { helpRoutes } from '../../routes/help_routes';
import { signupDetailsTexts as texts } from '../../strings/uk/signup_details_texts';
import { fill } from '../../shared/fill';
import { useNavigator } from '../navigation/page_context';
import { ErrorText } from '../ui_library/messages/error_text';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';

/** Shows that a sign-up has failed, or that its outcome is still unknown. */
export function SubscriptionErrorText({
  subscription,
  isOutcomeUnknown = false,
  onRetry,
}: {
  subscription: string;
  isOutcomeUnknown?: boolean;
  onRetry: () => void;
}) {
  const navigator = useNavigator();
  const message = fill(isOutcomeUnknown ? texts.outcomeUnknown : texts.notSignedUp, {
    subscription,
  });
  useVoiceOver(message + texts.here);
  const contact = () =>
    void navigator.push(helpRoutes.contactUs, { path: 'wine_cellaro_detail_conf_page' });
  return (
    <View aria-live="polite" style={styles.column}>
      <ErrorText
        richText={
          <AppText style={styles.text}>
            {message}
            <InlineLink words={texts.here} onPress={contact} />
          </AppText>
        }
      />
      <ErrorText message={texts.tapToRefresh} onTap={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { paddingTop: 24, gap: 24 },
  text: { textAlign: 'center' },
});
