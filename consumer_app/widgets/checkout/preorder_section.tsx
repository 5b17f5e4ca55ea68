import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { brandBlue, separatorGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { fill } from '../../shared/fill';
import { Tag } from '../ui_library/tags/tag';
import { AppText } from '../ui_library/text/app_text';
import { ActionRow } from '../ui_library/rows/action_row';
import { showAddressPicker } from './pickers';

export const PreorderTag = () => (
  <Tag
    text={texts.preorder}
    backgroundColor={brandBlue}
    textColor="white"
    fontSize={14}
    fontWeight="400"
  />
);

/** The delivery address of pre-ordered products, and when each of them is expected. */
export function PreorderSection({ bloc }: { bloc: CheckoutBloc }) {
  const marginBottom = useHorizontalPagePadding() - 8;
  return (
    <View style={styles.section}>
      <View style={{ marginBottom }}>
        <PreorderTag />
      </View>
      <ActionRow
        title={texts.deliverPreorderTo}
        onChange={() => showAddressPicker(bloc, 'preorder_shipping')}
      />
      <AppText>
        {bloc.selectedPreorderShippingAddressSingleLine ?? strings.shared.somethingWentWrong}
      </AppText>
      <AppText role="headlineMedium" isHeading style={styles.heading}>
        {texts.expectedDeliveryDate}
      </AppText>
      {bloc.checkout?.cart?.filterPreorders?.map(({ expectedDate, id, name }) => (
        <View key={id} style={styles.item}>
          <AppText>{name}</AppText>
          <AppText style={{ fontFamily: fonts.robotoBold }}>
            {expectedDate
              ? fill(texts.expected, {
                  date: FormatService.instance().longMonthYear.format(expectedDate),
                })
              : texts.expectedDateUnknown}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, paddingVertical: 16 },
  heading: { marginVertical: 8 },
  item: { padding: 16, gap: 4, borderRadius: 3, backgroundColor: separatorGrey },
});
