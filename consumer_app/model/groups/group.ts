import { FormatService } from '../../services/format_service';
import { date, flag, int, jsonModel, text } from '../../shared/json_model';
import { shortName } from '../person_name';
import { customerHtmlToText } from '../html_text';

/**
 * A group of customers, with a wall of its own. Read from `JoinedGroups` whether the customer is a member: this record
 * keeps the value from when it was loaded.
 */
export class Group extends jsonModel({
  id: int,
  name: text,
  urlString: text,
  isPublic: flag,
  memberCount: int,
  postCount: int,
  lastPosted: date,
  createDate: date,
  createdByUrl: text,
  createdByName: text,
  type: text,
  tasterProfileMessage: text,
  iAmInThisGroup: flag,
  receiveWallposts: flag,
  receivePushMessages: flag,
  receiveEmails: flag,
  allowPost: flag,
}) {
  get formattedName(): string {
    return shortName(customerHtmlToText(this.name));
  }

  get formattedPostCount(): string {
    return FormatService.instance().formatNumber(this.postCount ?? 0);
  }
}
