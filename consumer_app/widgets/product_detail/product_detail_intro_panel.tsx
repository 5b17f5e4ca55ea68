import { View } from 'react-native';
import type { Product } from '../../model/product/product';
import { separatorGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { WinemakerVideo } from '../detail_page/winemaker_video';

/** The film about the producer, on a background as wide as the screen. */
export function ProductDetailIntroPanel({ product: { videoUrl } }: { product: Product }) {
  const paddingHorizontal = useHorizontalPagePadding();
  if (!videoUrl) return null;
  return (
    <View
      style={{
        marginTop: 24,
        paddingHorizontal,
        paddingBottom: 24,
        backgroundColor: separatorGrey,
      }}
    >
      <WinemakerVideo url={videoUrl} />
    </View>
  );
}
