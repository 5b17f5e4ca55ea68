import type { AssetType } from '../../model/product/asset_type';
import { useLateContent } from '../ui_library/page/late_content';
import { AssetInfoOutline, AssetInfoText, useAssetInfo } from './asset_info';
import { Section } from './section';
import { SectionExpansionTile } from './section_expansion_tile';

/**
 * What the shop's editors have written about an item, below the line that sets it apart. Nothing where they have
 * written nothing.
 */
export function AssetSection({
  title,
  itemUrl = '',
  assetType,
}: {
  title: string;
  itemUrl: string | undefined;
  assetType: AssetType;
}) {
  const info = useAssetInfo(itemUrl, assetType);
  const isWaiting = useLateContent(info.lines.isLoading);
  if (isWaiting) return <AssetInfoOutline />;
  if (info.lines.value?.length === 0) return null;
  return (
    <Section tabletOnly>
      {() => (
        <SectionExpansionTile title={title} initiallyExpanded padded>
          <AssetInfoText info={info} showTick />
        </SectionExpansionTile>
      )}
    </Section>
  );
}
