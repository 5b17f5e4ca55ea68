import { useEffect } from 'react';
import { ProductDetailEventFetchAllergyAdvice } from '../../blocs/events/bloc_product_detail_event';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import { AssetType } from '../../model/product/asset_type';
import type { Product } from '../../model/product/product';
import { useBlocState } from '../../shared/bloc_hooks';
import { AssetInfoSkeleton, AssetInfoText, useAssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { useSectionLoading } from '../ui_library/page/section_loading';
import { Characteristics } from './characteristics';
import { ServingAdvice } from './serving_advice';

/**
 * The editors' text about a product, advice on serving it, and its characteristics. Waits up to 10 seconds until all
 * have loaded, to prevent a layout shift.
 */
export function AboutProduct({
  product,
  bloc,
  title,
}: {
  product: Product;
  bloc: ProductDetailBloc;
  title: string;
}) {
  const info = useAssetInfo(product.urlString ?? '', AssetType.product);
  useBlocState(bloc);
  useEffect(() => bloc.emitEvent(new ProductDetailEventFetchAllergyAdvice()), [bloc]);
  const isLoading = useSectionLoading(info.lines.isLoading || !bloc.hasFetchedAllergyAdvice);
  return (
    <SectionExpansionTile title={title} initiallyExpanded padded>
      {isLoading ? (
        <AssetInfoSkeleton />
      ) : (
        <>
          <AssetInfoText info={info} showTick />
          <ServingAdvice product={product} bloc={bloc} />
          <Characteristics product={product} />
        </>
      )}
    </SectionExpansionTile>
  );
}
