import type { ReactNode } from 'react';
import { HeaderShade } from '../../widgets/detail_page/detail_header';
import { StaticComponent } from '../../widgets/detail_page/static_component';
import { FailedPage } from '../../widgets/navigation/failed_page';
import { ShimmerProductDetail } from '../../widgets/product_detail/shimmer_product_detail';
import { CustomShimmer } from '../../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../../widgets/shimmer/shimmer_shapes';
import { DetailPage } from './detail_page';
import type { DetailPageProps } from './detail_page';

interface WithoutItem extends Pick<DetailPageProps, 'headerHeight'> {
  onRetry: () => void;
  /** In place of the usual sentence about a failure. */
  message?: string | undefined;
  /** Of what will stand below the header. */
  skeleton?: ReactNode;
}

const header = (
  <>
    <CustomShimmer builder={() => <ShimmerContainer height={2000} borderRadius={0} />} />
    <HeaderShade />
  </>
);

/**
 * What a detail page shows as long as it has no item: the outline while that is on its way, and the failure when it did
 * not come. No view of its own, so that the page stays in place when the item arrives.
 */
export const detailPageWithoutItem = (
  { hasFailed }: { readonly hasFailed: boolean },
  { headerHeight, message, onRetry, skeleton = <ShimmerProductDetail /> }: WithoutItem,
) =>
  hasFailed ? (
    <FailedPage message={message} onRetry={onRetry} />
  ) : (
    <DetailPage
      header={header}
      headerHeight={headerHeight}
      pageItems={[<StaticComponent key="loading">{skeleton}</StaticComponent>]}
    />
  );
