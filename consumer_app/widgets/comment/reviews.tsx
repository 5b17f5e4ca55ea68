import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { reviewTexts as texts } from '../../strings/uk/wine_page_texts';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { WallInPage } from './wall_in_page';

/** What others say about a product or a winemaker, with the place to join in. */
export function Reviews({
  wallPostType,
  productUrl,
  name = '',
  tileTitle = texts.customerComments,
}: {
  wallPostType: WallPostType.product | WallPostType.maker;
  /** Of the product or the maker. */
  productUrl: string;
  name: string | undefined;
  tileTitle?: string;
}) {
  // Keeps what has been read when the section is closed.
  const bloc = useOwnedBloc(() => new WallPostBloc());
  return (
    <SectionExpansionTile title={tileTitle} initiallyExpanded padded>
      <WallInPage
        bloc={bloc}
        wall={{ wallPostType, urlString: productUrl }}
        title={name}
        prompt={texts.prompt}
        showWherePosted={wallPostType === WallPostType.maker}
      />
    </SectionExpansionTile>
  );
}
