import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { AutoSizeGroup } from '../text/auto_size_group';
import { AutoSizeLine } from '../text/auto_size_line';
import { useHasLargeText } from '../text/text_bounds';
import { ButtonSize, ButtonType } from './button_enums';
import { CustomButton } from './custom_button';
import type { CustomButtonProps } from './custom_button';

export interface PairedButton extends Omit<CustomButtonProps, 'children' | 'size' | 'style'> {
  label: string;
  minFontSize?: number;
}

const gap = 16;
const buttonPadding = 10;

/** Two buttons side by side, or stacked on phones with large text. Both labels have the same font size. */
export function ButtonPair({
  buttons,
  style,
}: {
  buttons: readonly [PairedButton, PairedButton];
  style?: StyleProp<ViewStyle>;
}) {
  const isStacked = useHasLargeText();
  const pageWidth = useWindowDimensions().width - 2 * useHorizontalPagePadding();
  const width = (isStacked ? pageWidth : (pageWidth - gap) / 2) - 2 * buttonPadding;
  return (
    <AutoSizeGroup>
      <View style={[styles.row, isStacked && styles.stack, style]}>
        {buttons.map(({ label, minFontSize, ...button }, index) => {
          const { color, textColor = button.type === ButtonType.primary ? 'white' : color } =
            button;
          return (
            <View key={index} style={!isStacked && styles.half}>
              <CustomButton
                {...button}
                size={ButtonSize.smallMedium}
                // While the button is busy, screen readers read the spinner instead of the label.
                accessibilityLabel={button.isBusy ? undefined : label}
              >
                <View style={{ width }}>
                  <AutoSizeLine
                    label={label}
                    role="headlineMedium"
                    style={{ ...styles.label, color: textColor }}
                    minFontSize={minFontSize}
                  />
                </View>
              </CustomButton>
            </View>
          );
        })}
      </View>
    </AutoSizeGroup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap },
  stack: { flexDirection: 'column', gap: 8 },
  half: { flex: 1 },
  label: { flexGrow: 1, textAlign: 'center' },
});
