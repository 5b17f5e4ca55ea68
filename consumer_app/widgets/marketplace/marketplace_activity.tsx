import { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { Pitch } from '../../model/marketplace/pitch';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { WallInPage } from '../comment/wall_in_page';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';

/** Lists the customers' posts about a deal. */
export function MarketplaceActivity({ pitch: { id, mobileCaseProduct } }: { pitch: Pitch }) {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  return (
    <SectionExpansionTile title={texts.latest} padded>
      <WallInPage
        bloc={bloc}
        wall={{ wallPostType: WallPostType.pitch, urlString: String(id) }}
        title={mobileCaseProduct?.name ?? ''}
        prompt={texts.commentHint}
        content="activity"
      />
    </SectionExpansionTile>
  );
}
