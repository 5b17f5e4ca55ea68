import { jsonModel, list, record } from '../../shared/json_model';
import { CaseContent } from '../product/case';

/** The first case that the shop suggests for a new subscription. */
export class DynamicCase extends jsonModel({ data: list(record(() => CaseContent)) }) {
  /**
   * The id under which the app requests the price of this case, and orders it. Set by the app, since the response
   * doesn't contain it.
   */
  id?: number;
}
