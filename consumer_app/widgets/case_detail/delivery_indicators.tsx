import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { casePageTexts as texts } from '../../strings/uk/product_page_texts';
import { argb, brandBlue } from '../../shared/app_colors';
import { AssetPicture } from '../icons/asset_picture';
import { AppText } from '../ui_library/text/app_text';

export const FreeDeliveryIndicator = ({ quickDelivery }: { quickDelivery: boolean }) => (
  <DeliveryIndicator text={quickDelivery ? texts.freeAndQuickDelivery : texts.freeDelivery} />
);

export const SpecialDeliveryIndicator = () => <DeliveryIndicator text={texts.quickDelivery} />;

const DeliveryIndicator = ({ text }: { text: string }) => (
  <View style={styles.box}>
    <AppText style={styles.text}>
      {text}
      {/* The non-breaking space keeps the star on the same line as the last word. */}
      <AppText style={styles.star}>{'\u00a0*'}</AppText>
    </AppText>
    <AssetPicture name="delivery" height={67} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 3,
    backgroundColor: argb(0x1a0f70e8),
  },
  text: { flex: 1, fontFamily: fonts.robotoBold, fontSize: 14 },
  star: { color: brandBlue },
});
