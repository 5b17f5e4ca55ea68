import { int, jsonModel, record, sparseList } from '../../shared/json_model';
import { Group } from './group';

/** One page of the list of all groups. */
export class GroupPageResult extends jsonModel({
  currentPage: int,
  totalPages: int,
  groups: sparseList(record(() => Group)),
}) {}

/** The groups that the customer belongs to. */
export class MyGroupsResponse extends jsonModel({ groups: sparseList(record(() => Group)) }) {}
