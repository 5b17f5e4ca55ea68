import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { addressBook } from '../../platform/address_book';
import { appLifecycle } from '../../platform/app_lifecycle';
import { systemSettings } from '../../platform/system_settings';
import { reportError } from '../../shared/error_reporter';
import { contactAccessTexts as texts } from '../../strings/uk/friends_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { AppText } from '../ui_library/text/app_text';

async function openSettings(): Promise<void> {
  if (!(await systemSettings.open())) showSnackBar(texts.noSettings, { replacesCurrent: true });
}

/**
 * Shown if the app may not read the contacts. The button opens the system settings, where the customer can allow this.
 * On Android, the permission is checked when the customer returns to the app. iOS restarts the app after the change.
 */
export function ContactAccess({ onAllowed }: { onAllowed: () => void }) {
  const checkAccess = useEffectEvent(() => {
    addressBook
      .isAllowed({ mayPrompt: false })
      .then((isAllowed) => isAllowed && onAllowed())
      .catch(reportError);
  });
  useEffect(() => appLifecycle.listen({ onResume: () => checkAccess(), onSuspend: () => {} }), []);
  return (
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
}

const styles = StyleSheet.create({
  access: { paddingVertical: 32, gap: 16 },
  text: { textAlign: 'center' },
});
