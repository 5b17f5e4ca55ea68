import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** The text of a promotion, and the button that opens its target. */
export function PromoCtaRow({
  secondaryText,
  secondaryTextStyle,
  buttonText,
  buttonVisible = true,
  onPressed,
  eventName,
  eventProperties,
}: {
  secondaryText?: string | undefined;
  secondaryTextStyle?: StyleProp<TextStyle>;
  buttonText?: string | undefined;
  buttonVisible?: boolean | undefined;
  onPressed: () => void;
  eventName: string;
  eventProperties?: () => EventProperties;
}) {
  return (
    <View style={styles.row}>
      {secondaryText !== undefined && (
        <AppText
          role="titleMedium"
          allowFontScaling={false}
          style={[styles.half, secondaryTextStyle]}
        >
          {secondaryText}
        </AppText>
      )}
      {buttonVisible && (
        <PromoButton
          text={buttonText}
          onPressed={onPressed}
          eventName={eventName}
          eventProperties={eventProperties}
        />
      )}
    </View>
  );
}

interface PromoButtonProps {
  text?: string | undefined;
  onPressed: () => void;
  eventName: string;
  eventProperties?: (() => EventProperties) | undefined;
}

/**
 * The button of a promotion. Shares its row equally with the text or the button beside it. Its text ignores the
 * customer's text size, because many promotions have a fixed height.
 */
export const PromoButton = ({ text, ...button }: PromoButtonProps) => (
  <View style={styles.half}>
    <CustomButton type={ButtonType.primary} size={ButtonSize.smallMedium} {...button}>
      {text ? (
        <AutoSizeText minFontSize={10} allowFontScaling={false}>
          {text}
        </AutoSizeText>
      ) : null}
    </CustomButton>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  half: { flex: 1 },
});
