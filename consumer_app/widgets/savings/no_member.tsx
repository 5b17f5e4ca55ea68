import { StyleSheet, View } from 'react-native';
import { helpRoutes } from '../../routes/help_routes';
import { savingsTexts as texts } from '../../strings/uk/savings_texts';
import { useNavigator } from '../navigation/page_context';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';

/** Shown to customers who open the page with the members' savings, but aren't members. */
export function NoMember() {
  const navigator = useNavigator();
  return (
    <View style={styles.column}>
      <AppText role="displaySmall" isHeading>
        {texts.noMember}
      </AppText>
      <AppText>
        {texts.noMemberText}
        <InlineLink
          words={texts.here}
          onPress={() => void navigator.push(helpRoutes.contactUs, { path: 'sorvin_account' })}
        />
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 16 } });
