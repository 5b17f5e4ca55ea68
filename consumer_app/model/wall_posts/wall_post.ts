import { date, flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import { Rating } from '../rating/rating';
import { customerHtmlToText } from '../html_text';
import { WallMedia, WallMediaType } from './wall_media';
import { wallPostTypeReverseMapping } from './wall_post_type';
import type { WallPostType } from './wall_post_type';

const PostRecord = jsonModel({
  comment: text,
  posterName: text,
  posterUrl: text,
  wallName: text,
  postedDate: date,
  type: text,
  id: int,
  /** Identifies the post's wall, together with `type`. */
  urlString: text,
  commentId: int,
  replyCount: int,
  likes: int,
  iCanPost: flag,
  posterType: text,
  /** The date of the latest reply, or of the post if it has none. */
  commentActivityDate: date,
  posterAccountType: text,
  postAccountType: text,
  media: list(record(() => WallMedia)),
  productRating: record(() => Rating),
  allowPost: flag,
  pinned: flag,
  canPin: flag,
  favourite: flag,
  /** True if the customer wants no notifications about replies. */
  unsubscribed: flag,
  /** True if the customer may edit and delete the post. */
  delete: flag,
  liked: flag,
  posterText: text,
});

/**
 * A post on a wall, or a reply to a post. `PostCache` shares one record per post, so that a like appears on all pages.
 */
export class WallPost extends PostRecord {
  constructor(values: ConstructorParameters<typeof PostRecord>[0] = {}) {
    super({ iCanPost: true, ...values });
  }

  get formattedComment(): string {
    return customerHtmlToText(this.comment);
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
