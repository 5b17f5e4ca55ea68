import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { wallRoutes } from '../../routes/wall_routes';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { AddCommentSection } from '../comment/add_comment_section';
import { CommentsSection } from '../comment/comments_section';
import { ExpandedReviews } from '../comment/expanded_reviews';
import { ShimmerComment } from '../shimmer/shimmer_reviews';
import { WallpostDropdownMenus } from '../wall_posts/wallpost_dropdown_menus';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const wine = { wallPostType: WallPostType.product, urlString: 'marisol-vega-garnacha-2023' };

export function WallSection() {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  useBlocState(bloc);
  const [post] = bloc.wall.posts.items ?? [];
  return (
    <>
      <GallerySection title="Reviews of a wine">
        <AddCommentSection bloc={bloc} wall={wine} prompt="Post a comment or review..." />
        <WallpostDropdownMenus bloc={bloc} wall={wine} showFilter={false} />
        <CommentsSection bloc={bloc} wall={wine} title="Garnacha" prompt="Post a comment" />
        {post && (
          <DemoButton
            onPressed={() => void rootNavigator.push(wallRoutes.editPost, { bloc, post })}
          >
            Edit the first one
          </DemoButton>
        )}
      </GallerySection>
      <GallerySection title="The wall of a customer">
        <ExpandedReviews urlString="margaret-pell" name="Margaret Pell" />
      </GallerySection>
      <GallerySection title="The outline of a wall">
        <ShimmerComment />
      </GallerySection>
    </>
  );
}
