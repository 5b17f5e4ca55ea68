import { FormatService } from '../services/format_service';
import { flag, int, jsonModel, record, sparseList, text } from '../shared/json_model';
import { nameOrSomebody } from './person_name';
import { Product } from './product/product';

const formatCount = (count = 0) => FormatService.instance().formatNumber(count);

/** A customer's profile as other customers see it. `FollowedPeople` has the latest value of `iFollowThisCustomer`. */
export class PublicProfile extends jsonModel({
  name: text,
  followers: int,
  following: int,
  winemakers: int,
  posts: int,
  favouriteWines: sparseList(record(() => Product)),
  urlString: text,
  iFollowThisCustomer: flag,
  tasterProfileMessage: text,
  status: text,
  staffType: text,
}) {
  get formattedFollowingCount(): string {
    return formatCount(this.following);
  }

  get formattedPostsCount(): string {
    return formatCount(this.posts);
  }

  get shownName(): string {
    return nameOrSomebody(this.name);
  }

  get firstName(): string {
    return FormatService.instance().userFirstName(this.shownName);
  }
}
