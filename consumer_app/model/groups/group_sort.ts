import { jsonModel, record, sparseList, text } from '../../shared/json_model';

export class GroupSort extends jsonModel({ value: text, friendlyName: text }) {}

export class GroupSortResponse extends jsonModel({ sorts: sparseList(record(() => GroupSort)) }) {}
