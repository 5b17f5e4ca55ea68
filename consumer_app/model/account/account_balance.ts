import { jsonModel, num } from '../../shared/json_model';

export class AccountBalance extends jsonModel({ accountBalance: num, voucherBalance: num }) {}
