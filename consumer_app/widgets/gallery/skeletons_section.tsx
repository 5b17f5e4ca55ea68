import { useState } from 'react';
import { View } from 'react-native';
import { FormatService } from '../../services/format_service';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerProfile } from '../shimmer/shimmer_profile';
import { ShimmerBox } from '../shimmer/shimmer_shapes';
import {
  ShimmerContact,
  ShimmerMenuItem,
  ShimmerNotification,
  ShimmerParagraph,
} from '../shimmer/shimmer_skeletons';
import { AppText } from '../ui_library/text/app_text';
import { LowStockIndicator } from '../ui_library/tags/stock_indicators';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

export function SkeletonsSection() {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <GallerySection title="Skeletons">
      <CustomShimmer
        isLoaded={isLoaded}
        builder={(loaded) => (
          <View style={{ gap: 8 }}>
            {!loaded && <ShimmerBox />}
            <AppText role="headlineMedium">
              {loaded ? 'Aldavero Reserva' : FormatService.instance().generateString(24)}
            </AppText>
            <LowStockIndicator />
            <DemoButton>Add</DemoButton>
          </View>
        )}
      />
      <DemoButton onPressed={() => setIsLoaded(!isLoaded)}>Load</DemoButton>
      <ShimmerMenuItem />
      <ShimmerParagraph />
      <ShimmerContact />
      <ShimmerNotification />
      <ShimmerProfile />
    </GallerySection>
  );
}
