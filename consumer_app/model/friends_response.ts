import { flag, jsonModel, record, sparseList } from '../shared/json_model';
import { Buddy } from './buddy';

export class FriendsResponse extends jsonModel({
  moreToLoad: flag,
  buddies: sparseList(record(() => Buddy)),
}) {}
