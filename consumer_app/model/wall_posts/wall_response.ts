import { flag, jsonModel, list, record, text } from '../../shared/json_model';
import { WallPost } from './wall_post';

/** One page of a wall. */
export class WallResponse extends jsonModel({
  moreToLoad: flag,
  wallPosts: list(record(() => WallPost)),
  allowMedia: flag,
  /** `videoPath` and `imagePath` are the folders with the films and photos of all walls, such as "//host/folder/". */
  videoPath: text,
  imagePath: text,
  /** `signature` and `policy` are the permission to upload photos to the file store. */
  signature: text,
  policy: text,
}) {}
