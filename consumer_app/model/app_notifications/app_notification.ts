import { date, flag, int, jsonModel, text } from '../../shared/json_model';

/** Something that the customer has not heard of yet, or has. */
export class AppNotification extends jsonModel({
  /** What it leads to: an item, a person or an address, by its `typeCode`. */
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
