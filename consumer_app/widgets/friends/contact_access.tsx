import { StyleSheet, View } from 'react-native';
import { systemSettings } from '../../platform/system_settings';
import { contactAccessTexts as texts } from '../../strings/uk/friends_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showSnackBar } from '../ui_library/messages/snack_bar';
import { AppText } from '../ui_library/text/app_text';

async function openSettings(): Promise<void> {
  if (!(await systemSettings.open())) showSnackBar(texts.noSettings);
}

/** Stands where the app may not read the contacts, and leads to where the customer can allow it. */
export const ContactAccess = () => (
  <View style={styles.access}>
    <AppText role="headlineMedium" style={styles.text}>
      {texts.needed}
    </AppText>
    <CustomButton
      type={ButtonType.secondary}
      eventName="open_external_settings"
      onPressed={() => void openSettings()}
    >
      {texts.settings}
    </CustomButton>
  </View>
);

const styles = StyleSheet.create({
  access: { paddingVertical: 32, gap: 16 },
  text: { textAlign: 'center' },
});
