import { jsonModel, record, sparseList, text } from '../shared/json_model';
import { Buddy } from './buddy';

/** What the back end knows of the mail addresses that it was asked about. */
export class FindFriendsResponse extends jsonModel({
  /** As they were sent. */
  notRegistered: sparseList(text),
  alreadyInvited: sparseList(text),
  alreadyHere: sparseList(record(() => Buddy)),
  alreadyBuddy: sparseList(record(() => Buddy)),
}) {}
