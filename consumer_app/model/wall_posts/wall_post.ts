import { date, flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import { Rating } from '../rating/rating';
import { writtenText } from '../readable_text';
import { WallMedia, WallMediaType } from './wall_media';
import { wallPostTypeReverseMapping } from './wall_post_type';
import type { WallPostType } from './wall_post_type';

const PostRecord = jsonModel({
  comment: text,
  posterName: text,
  posterUrl: text,
  /** The wall that the post stands on: its name, its kind and its owner's address. */
  wallName: text,
  postedDate: date,
  type: text,
  id: int,
  urlString: text,
  commentId: int,
  replyCount: int,
  likes: int,
  iCanPost: flag,
  posterType: text,
  /** When somebody replied last. */
  commentActivityDate: date,
  posterAccountType: text,
  postAccountType: text,
  media: list(record(() => WallMedia)),
  productRating: record(() => Rating),
  allowPost: flag,
  pinned: flag,
  canPin: flag,
  favourite: flag,
  /** The customer does not want to hear of replies. */
  unsubscribed: flag,
  /** The customer may delete and edit it. */
  delete: flag,
  liked: flag,
  posterText: text,
});

/** A post on a wall, or a reply to one. Wall and thread share the record, which changes in place. */
export class WallPost extends PostRecord {
  constructor(values: ConstructorParameters<typeof PostRecord>[0] = {}) {
    super({ iCanPost: true, ...values });
  }

  get formattedComment(): string {
    return writtenText(this.comment);
  }

  get wallPostType(): WallPostType | undefined {
    return wallPostTypeReverseMapping.get(this.type);
  }

  get imageMedia(): WallMedia[] {
    return this.media?.filter(({ type }) => type === WallMediaType.image) ?? [];
  }

  get videoMedia(): WallMedia | undefined {
    return this.media?.find(({ type }) => type === WallMediaType.video);
  }
}
