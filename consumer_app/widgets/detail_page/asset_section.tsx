import type { AssetType } from '../../model/product/asset_type';
import { useSectionLoading } from '../ui_library/page/section_loading';
import { AssetInfoSkeleton, AssetInfoText, useAssetInfo } from './asset_info';
import { Section } from './section';
import { SectionExpansionTile } from './section_expansion_tile';

/** Shows the editors' text about an item, below a divider. Renders nothing if there is no text. */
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
  const isLoading = useSectionLoading(info.lines.isLoading);
  if (isLoading) return <AssetInfoSkeleton />;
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
