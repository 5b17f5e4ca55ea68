import { StyleSheet, View } from 'react-native';
import type { LikeThis } from '../../model/product/like_this';
import { ProductService } from '../../services/product_service';
import { AssetPicture } from '../icons/asset_picture';

/** Shows how well a wine suits the customer: a tick, a cross or a wave on a coloured disc. */
export function MatchDisc({
  likeThis,
  score,
  size,
  iconHeight,
}: {
  likeThis: LikeThis | undefined;
  score: number | undefined;
  size: number;
  iconHeight: number;
}) {
  const backgroundColor = ProductService.getLikeThisColor(score, likeThis);
  return (
    <View
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}
    >
      <AssetPicture
        name={ProductService.getLikeThisIconFromScore(score, likeThis)}
        height={iconHeight}
        color="white"
      />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
