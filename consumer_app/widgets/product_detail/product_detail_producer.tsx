import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { WinemakerDetailBloc } from '../../blocs/winemaker_detail_bloc';
import { AssetType } from '../../model/product/asset_type';
import { AssetInfoText, useAssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { ImageService } from '../../services/image_service';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { CoverImage } from '../pictures/cover_image';
import { WinemakerFollowRow } from '../winemaker/winemaker_follow_row';

/** The winemaker's story, with a button to follow them. */
export function ProductDetailProducer({
  winemakerUrl,
  winemakerName,
}: {
  winemakerUrl: string;
  winemakerName: string;
}) {
  const isTablet = DeviceService.instance().deviceType(useWindowDimensions()) === DeviceType.tablet;
  // The bloc that loads the winemaker. Created here instead of in `WinemakerFollowRow`, because that row is unmounted
  // whenever the section is closed, and the data would be lost.
  const bloc = useOwnedBloc(() => new WinemakerDetailBloc());
  const story = <Story winemakerUrl={winemakerUrl} />;
  const follow = <WinemakerFollowRow winemakerUrl={winemakerUrl} bloc={bloc} />;
  return (
    <SectionExpansionTile
      title={[productPageTexts.meetTheWinemaker, winemakerName].filter(Boolean).join(' - ')}
      padded
    >
      {isTablet ? (
        <View style={styles.halves}>
          <View style={styles.half}>{story}</View>
          <View style={styles.half}>
            <CoverImage
              url={ImageService.instance().winemakerBackground(winemakerUrl)}
              height={200}
            />
            {follow}
          </View>
        </View>
      ) : (
        <>
          {follow}
          {story}
        </>
      )}
    </SectionExpansionTile>
  );
}

/** A separate component, so that the text only loads when the section is opened. */
const Story = ({ winemakerUrl }: { winemakerUrl: string }) => (
  <AssetInfoText info={useAssetInfo(winemakerUrl, AssetType.producer)} showTick={false} />
);

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', gap: 16 },
  half: { flex: 1, gap: 16 },
});
