import { jsonModel, record, sparseList, text } from '../shared/json_model';
import { Buddy } from './buddy';

/** The result of a search for friends by their email addresses. */
export class FindFriendsResponse extends jsonModel({
  /** The email addresses of people who have no account and can be invited. */
  notRegistered: sparseList(text),
  alreadyInvited: sparseList(text),
  alreadyHere: sparseList(record(() => Buddy)),
  alreadyBuddy: sparseList(record(() => Buddy)),
}) {}
