import type { ReactNode } from 'react';
import { HeaderScrim } from '../../widgets/detail_page/detail_header';
import { StaticComponent } from '../../widgets/detail_page/static_component';
import { FailedPage } from '../../widgets/navigation/failed_page';
import { ShimmerProductDetail } from '../../widgets/product_detail/shimmer_product_detail';
import { CustomShimmer } from '../../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../../widgets/shimmer/shimmer_shapes';
import { DetailPage } from './detail_page';
import type { DetailPageProps } from './detail_page';

interface WithoutItem extends Pick<DetailPageProps, 'headerHeight'> {
  onRetry: () => void;
  /** The text of the error. If omitted, a default text is shown. */
  message?: string | undefined;
  /** The skeleton of the content below the header. */
  skeleton?: ReactNode;
}

const header = (
  <>
    <CustomShimmer builder={() => <ShimmerContainer height={2000} borderRadius={0} />} />
    <HeaderScrim />
  </>
);

/**
 * Returns the page to show while the item is missing: a skeleton while loading, or an error. This isn't a component, so
 * that `DetailPage` stays mounted once the item has loaded.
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
