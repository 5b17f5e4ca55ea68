import { jsonModel, list, record } from '../../shared/json_model';
import { CaseContent } from '../product/case';

/** The first case that the shop suggests for a new subscription. */
export class DynamicCase extends jsonModel({ data: list(record(() => CaseContent)) }) {
  /**
   * The id of the product that stands for this case when the app requests its price and orders it. Not part of the
   * response.
   */
  id?: number;
}
