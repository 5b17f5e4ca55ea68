import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import { AssetType } from '../../model/product/asset_type';
import type { Product } from '../../model/product/product';
import { AssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { Characteristics } from './characteristics';
import { ServingAdvice } from './serving_advice';

/** What the shop knows about a product, in words and pictures. */
export const AboutProduct = ({
  product,
  bloc,
  title,
}: {
  product: Product;
  bloc: ProductDetailBloc;
  title: string;
}) => (
  <SectionExpansionTile title={title} initiallyExpanded padded>
    <AssetInfo itemUrl={product.urlString ?? ''} assetType={AssetType.product} />
    <ServingAdvice product={product} bloc={bloc} />
    <Characteristics product={product} />
  </SectionExpansionTile>
);
