import type { ReactNode } from 'react';
import { HeaderShade } from '../../widgets/detail_page/detail_header';
import { StaticComponent } from '../../widgets/detail_page/static_component';
import { ShimmerProductDetail } from '../../widgets/product_detail/shimmer_product_detail';
import { CustomShimmer } from '../../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../../widgets/shimmer/shimmer_shapes';
import { DetailPage } from './detail_page';
import type { DetailPageProps } from './detail_page';

const header = (
  <>
    <CustomShimmer builder={() => <ShimmerContainer height={2000} borderRadius={0} />} />
    <HeaderShade />
  </>
);

/**
 * A detail page whose item is on its way. No view of its own, so that the page stays in place when the
 * item arrives.
 */
export const detailPageOutline = (
  content: ReactNode = <ShimmerProductDetail />,
  { headerHeight }: Pick<DetailPageProps, 'headerHeight'> = {},
) => (
  <DetailPage
    header={header}
    headerHeight={headerHeight}
    pageItems={[<StaticComponent key="loading">{content}</StaticComponent>]}
  />
);
