import { jsonModel, record, sparseList, text } from '../shared/json_model';
import { Buddy } from './buddy';

/** The result of a search for friends by their email addresses. */
export class FindFriendsResponse extends jsonModel({
  /** Email addresses without an account, which can be invited. Spelled as in the request. */
  notRegistered: sparseList(text),
  alreadyInvited: sparseList(text),
  alreadyHere: sparseList(record(() => Buddy)),
  alreadyBuddy: sparseList(record(() => Buddy)),
}) {}
