import { ScrollView, useWindowDimensions } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';

const cards = [1, 2, 3, 4, 5];

/** The skeleton of the search results, with the controls above them. */
export function ShimmerSearchResults() {
  const padding = useHorizontalPagePadding();
  const height = (useWindowDimensions().width - 2 * padding) / 3.5;
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 8 }}>
      <CustomShimmer
        builder={() => (
          <>
            <ShimmerContainer height={50} horizontalMargin={padding} />
            {cards.map((card) => (
              <ShimmerContainer
                key={card}
                height={height}
                verticalMargin={8}
                horizontalMargin={padding}
              />
            ))}
          </>
        )}
      />
    </ScrollView>
  );
}
