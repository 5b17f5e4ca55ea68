import { useState } from 'react';
import { View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerBox, ShimmerTextHeader, ShimmerTextLine } from '../shimmer/shimmer_shapes';
import {
  ShimmerContact,
  ShimmerMenuItem,
  ShimmerNotification,
  ShimmerParagraph,
} from '../shimmer/shimmer_skeletons';
import { AppText } from '../ui_library/text/app_text';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

export function SkeletonsSection() {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <GallerySection title="Skeletons">
      <CustomShimmer
        isLoaded={isLoaded}
        builder={(loaded) =>
          loaded ? (
            <AppText>The content</AppText>
          ) : (
            <View>
              <ShimmerBox />
              <ShimmerTextHeader />
              <ShimmerTextLine />
            </View>
          )
        }
      />
      <DemoButton onPressed={() => setIsLoaded(!isLoaded)}>Load</DemoButton>
      <ShimmerMenuItem />
      <ShimmerParagraph />
      <ShimmerContact />
      <ShimmerNotification />
    </GallerySection>
  );
}
