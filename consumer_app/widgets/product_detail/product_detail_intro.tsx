import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Product } from '../../model/product/product';
import { makerRoutes } from '../../routes/maker_routes';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { ImageService } from '../../services/image_service';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';
import { brandBlue } from '../../shared/app_colors';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { fill } from '../../shared/fill';
import { AppText } from '../ui_library/text/app_text';
import { CircularImage } from '../ui_library/rows/circular_image';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/** The name of a product, its winemaker and a short description. */
export function ProductDetailIntro({ product, title }: { product: Product; title?: string }) {
  const { fineWine, formattedHeader, name, winemakerName = '', winemakerUrl } = product;
  const isPhone = DeviceService.instance().deviceType(useWindowDimensions()) === DeviceType.phone;
  return (
    <View style={styles.intro}>
      {fineWine && (
        <AppText role="headlineSmall" style={styles.fineWine}>
          {texts.fineWine.toUpperCase()}
        </AppText>
      )}
      <AppText role="displayMedium" isTitle style={!isPhone && styles.largeName}>
        {title ?? name}
      </AppText>
      {winemakerUrl !== undefined && (
        <PressableSurface
          role="link"
          onPress={() => void rootNavigator.push(makerRoutes.winemaker, { winemakerUrl })}
          style={styles.maker}
        >
          <CircularImage
            url={ImageService.instance().winemakerBackground(winemakerUrl)}
            diameter={36}
          />
          {winemakerName !== '' && (
            <AppText style={styles.makerName}>
              {fill(texts.byMaker, { maker: winemakerName })}
            </AppText>
          )}
        </PressableSurface>
      )}
      {formattedHeader !== '' && (
        <AppText style={winemakerUrl === undefined && styles.headline}>{formattedHeader}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { paddingTop: 24 },
  fineWine: { color: brandBlue, marginBottom: 8 },
  largeName: { fontSize: 35 },
  maker: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  makerName: { flex: 1, paddingVertical: 8 },
  headline: { marginTop: 16 },
});
