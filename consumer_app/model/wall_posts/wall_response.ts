import { flag, jsonModel, list, record, text } from '../../shared/json_model';
import { WallPost } from './wall_post';

/** One page of a wall. */
export class WallResponse extends jsonModel({
  moreToLoad: flag,
  wallPosts: list(record(() => WallPost)),
  allowMedia: flag,
  /** The folder with the films of all walls, such as "//host/folder/". */
  videoPath: text,
  /** The folder with the photos of all walls. */
  imagePath: text,
  /** `signature` and `policy` authorise the app to upload photos to the file store. */
  signature: text,
  policy: text,
}) {}
