import { jsonModel, list, record } from '../../shared/json_model';
import { CaseContent } from '../product/case';

/** The first case that the shop suggests for a new subscription. */
export class DynamicCase extends jsonModel({ data: list(record(() => CaseContent)) }) {
  /** The id of the product by which the case is priced and ordered. Not part of the response. */
  id?: number;
}
