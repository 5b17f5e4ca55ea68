import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { FormatService } from '../../services/format_service';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { commentsTexts } from '../../strings/uk/community_texts';
import { fill } from '../../shared/fill';
import { WallInPage } from './wall_in_page';

/** Shows a customer's wall on their public profile. */
export function ExpandedReviews({ urlString, name }: { urlString: string; name: string }) {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  const user = FormatService.instance().userFirstName(name);
  return (
    <WallInPage
      bloc={bloc}
      wall={{ wallPostType: WallPostType.customer, urlString }}
      title={name}
      prompt={fill(commentsTexts.promptForCustomer, { user })}
      showWherePosted
      content="posts"
    />
  );
}
