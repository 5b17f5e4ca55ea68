import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { AssetType } from '../../model/product/asset_type';
import { AssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { ImageService } from '../../services/image_service';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { fill } from '../../strings_config';
import { CoverImage } from '../pictures/cover_image';

/** Who made the wine, in the maker's own words. */
export function ProductDetailProducer({
  winemakerUrl,
  winemakerName,
}: {
  winemakerUrl: string;
  winemakerName: string;
}) {
  const isTablet = DeviceService.instance().deviceType(useWindowDimensions()) === DeviceType.tablet;
  const story = <AssetInfo itemUrl={winemakerUrl} assetType={AssetType.producer} />;
  return (
    <SectionExpansionTile
      title={fill(productPageTexts.meetTheWinemaker, { maker: winemakerName })}
      padded
    >
      {isTablet ? (
        <View style={styles.halves}>
          <View style={styles.half}>{story}</View>
          <View style={styles.half}>
            <CoverImage
              address={ImageService.instance().winemakerBackground(winemakerUrl)}
              height={200}
            />
          </View>
        </View>
      ) : (
        story
      )}
    </SectionExpansionTile>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
});
