import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import { AssetType } from '../../model/product/asset_type';
import type { Product } from '../../model/product/product';
import { AssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { AllergySection } from './allergy_advice';

export const AboutProduct = ({ product, bloc }: { product: Product; bloc: ProductDetailBloc }) => (
  <SectionExpansionTile title={productPageTexts.aboutThisWine} initiallyExpanded padded>
    <AssetInfo itemUrl={product.urlString ?? ''} assetType={AssetType.product} />
    <AllergySection product={product} bloc={bloc} />
  </SectionExpansionTile>
);
