import { AssetType } from '../../model/product/asset_type';
import type { Case } from '../../model/product/case';
import { casePageTexts } from '../../strings/uk/product_page_texts';
import { AssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';

const { aboutTheCase, aboutThisPreorder } = casePageTexts;

/** What the shop's editors say about a case. */
export const AboutCase = ({ product, isPreorder }: { product: Case; isPreorder: boolean }) => (
  <SectionExpansionTile
    title={isPreorder ? aboutThisPreorder : aboutTheCase}
    initiallyExpanded
    padded
  >
    <AssetInfo itemUrl={product.urlString ?? ''} assetType={AssetType.productCase} />
  </SectionExpansionTile>
);
