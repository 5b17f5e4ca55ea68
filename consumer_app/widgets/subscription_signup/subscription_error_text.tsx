import { StyleSheet, View } from 'react-native';
import { coreRoutes } from '../../routes/core_routes';
import { signupDetailsTexts as texts } from '../../strings/uk/signup_details_texts';
import { fill } from '../../strings_config';
import { useNavigator } from '../navigation/page_context';
import { ErrorText } from '../ui_library/messages/error_text';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';

/** Tells that a sign-up has failed, or that nobody knows yet what became of it. */
export function SubscriptionErrorText({
  subscription,
  isUnclear = false,
  onRetry,
}: {
  subscription: string;
  isUnclear?: boolean;
  onRetry: () => void;
}) {
  const navigator = useNavigator();
  const contact = () => void navigator.push(coreRoutes.notAvailable, {});
  return (
    <View aria-live="polite" style={styles.column}>
      <ErrorText
        richText={
          <AppText style={styles.text}>
            {fill(isUnclear ? texts.unclear : texts.notSignedUp, { subscription })}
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
