import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { reviewTexts as texts } from '../../strings/uk/wine_page_texts';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { WallInPage } from './wall_in_page';

/** The reviews of a product or winemaker, with a button to add one. */
export function Reviews({
  wallPostType,
  urlString,
  name = '',
  tileTitle = texts.customerComments,
}: {
  wallPostType: WallPostType.product | WallPostType.maker;
  /** Identifies the product or the winemaker. */
  urlString: string;
  name: string | undefined;
  tileTitle?: string;
}) {
  // The bloc is created outside the section, so that its posts stay loaded while the section is closed.
  const bloc = useOwnedBloc(() => new WallPostBloc());
  return (
    <SectionExpansionTile title={tileTitle} initiallyExpanded padded>
      <WallInPage
        bloc={bloc}
        wall={{ wallPostType, urlString }}
        title={name}
        prompt={texts.prompt}
        showWherePosted={wallPostType === WallPostType.maker}
      />
    </SectionExpansionTile>
  );
}
