import { jsonModel, list, record } from '../../shared/json_model';
import { WallPost } from './wall_post';

/** A post with all its replies, the newest one last. */
export class RepliesResponse extends jsonModel({
  threadPosts: list(record(() => WallPost)),
  rootPost: record(() => WallPost),
}) {}
