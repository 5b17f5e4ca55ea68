import { WallPostEventFetch } from '../../blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { WallpostDropdownMenus } from '../wall_posts/wallpost_dropdown_menus';
import { GallerySection } from './gallery_section';

const wall = { wallPostType: WallPostType.customer, urlString: 'emma-harding' };

export function WallSection() {
  const bloc = useOwnedBloc(
    () => new WallPostBloc(),
    () => new WallPostEventFetch(wall),
  );
  return (
    <GallerySection title="Walls">
      <WallpostDropdownMenus bloc={bloc} wall={wall} showFilter />
      <WallpostDropdownMenus bloc={bloc} wall={wall} showFilter={false} />
    </GallerySection>
  );
}
