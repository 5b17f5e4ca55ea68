import { flag, jsonModel, list, record, text } from '../../shared/json_model';
import { WallPost } from './wall_post';

/** One page of a wall. */
export class WallResponse extends jsonModel({
  moreToLoad: flag,
  wallPosts: list(record(() => WallPost)),
  allowMedia: flag,
  /** Where the films and the photos of all walls lie: "//host/folder/". */
  videoPath: text,
  imagePath: text,
  /** What the file store asks for before it takes a photo. */
  signature: text,
  policy: text,
}) {}
