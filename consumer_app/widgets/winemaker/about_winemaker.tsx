import { AssetType } from '../../model/product/asset_type';
import type { Maker } from '../../model/product/maker';
import { makerTexts } from '../../strings/uk/maker_texts';
import { fill } from '../../shared/fill';
import { AssetSection } from '../detail_page/asset_section';

export const AboutWinemaker = ({ maker: { familiarName, urlString } }: { maker: Maker }) => (
  <AssetSection
    title={fill(makerTexts.about, { maker: familiarName })}
    itemUrl={urlString}
    assetType={AssetType.producer}
  />
);
