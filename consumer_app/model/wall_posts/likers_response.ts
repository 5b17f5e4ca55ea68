import { jsonModel, list, record } from '../../shared/json_model';
import { Customer } from '../customer';

export class LikersResponse extends jsonModel({ likers: list(record(() => Customer)) }) {}
