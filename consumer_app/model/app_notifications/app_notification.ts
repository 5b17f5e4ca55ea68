import { date, flag, int, jsonModel, text } from '../../shared/json_model';

/** A notification in the app's own list, read or unread. */
export class AppNotification extends jsonModel({
  /** Names what the notification opens, such as a product, a person or a URL. Its meaning depends on `typeCode`. */
  contentPath: text,
  createDate: date,
  expiryDate: date,
  hasRead: flag,
  heading: text,
  iconPath: text,
  id: int,
  subHeading: text,
  typeCode: int,
  wallPostId: int,
}) {}
