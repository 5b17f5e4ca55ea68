import { StyleSheet, View } from 'react-native';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue } from '../../../shared/app_colors';
import { caseTimingTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { AppText } from '../../ui_library/text/app_text';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { EditSubscriptionSkip } from './skip_panel';

/** Confirms that the next case won't be skipped any more. Has a button to skip it again. */
export function Unskipped({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) {
  const switcher = useSwitcher();
  const frame = useSheetFrame();
  const { again, heading, text, title } = texts.unskip;
  return (
    <EditSubscriptionSheet
      title={title}
      subtitle={heading}
      button={
        <View style={styles.column}>
          <CustomButton
            type={ButtonType.secondary}
            size={ButtonSize.smallMedium}
            color={brandBlue}
            eventName="skip_subscription"
            eventProperties={() => ({
              product: winesResponse.customerSubscription?.subscriptionName,
            })}
            onPressed={() =>
              switcher?.pushReplacement(() => (
                <EditSubscriptionSkip winesResponse={winesResponse} />
              ))
            }
          >
            {again}
          </CustomButton>
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.smallMedium}
            eventName="dismiss_subscription_unskipped_sheet"
            onPressed={() => frame?.close()}
          >
            {texts.thanks}
          </CustomButton>
        </View>
      }
    >
      <AppText>{text}</AppText>
    </EditSubscriptionSheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 16 } });
