import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { Wall } from '../../services/wall_service';

/** The wall that a control sorts or filters. */
export interface WallControl {
  bloc: WallPostBloc;
  wall: Wall;
}
