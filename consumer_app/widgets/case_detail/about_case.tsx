import { AssetType } from '../../model/product/asset_type';
import type { Case } from '../../model/product/case';
import { casePageTexts } from '../../strings/uk/product_page_texts';
import { AssetSection } from '../detail_page/asset_section';

const { aboutTheCase, aboutThisPreorder } = casePageTexts;

/** The editors' text about a case. */
export const AboutCase = ({ product, isPreorder }: { product: Case; isPreorder: boolean }) => (
  <AssetSection
    title={isPreorder ? aboutThisPreorder : aboutTheCase}
    itemUrl={product.urlString}
    assetType={AssetType.productCase}
  />
);
