import { jsonModel, list, record } from '../../shared/json_model';
import { CaseContent } from '../product/case';

/** A first case that the shop proposes to somebody who joins. */
export class DynamicCase extends jsonModel({ data: list(record(() => CaseContent)) }) {
  /** The product by which the case is priced and ordered. No part of the record. */
  id?: number;
}
