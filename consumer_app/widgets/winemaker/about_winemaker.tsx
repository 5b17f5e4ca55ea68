import { AssetType } from '../../model/product/asset_type';
import type { Maker } from '../../model/product/maker';
import { makerTexts } from '../../strings/uk/maker_texts';
import { fill } from '../../strings_config';
import { AssetInfo } from '../detail_page/asset_info';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';

export const AboutWinemaker = ({ maker: { firstName = '', urlString = '' } }: { maker: Maker }) => (
  <SectionExpansionTile
    title={fill(makerTexts.about, { maker: firstName })}
    initiallyExpanded
    padded
  >
    <AssetInfo itemUrl={urlString} assetType={AssetType.producer} showTick />
  </SectionExpansionTile>
);
