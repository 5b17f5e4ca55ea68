import { flag, jsonModel, record, text } from '../shared/json_model';
import { Customer } from './customer';
import { MetaData } from './response';

class LoginResponseData extends jsonModel({
  customer: record(() => Customer),
  sorvinInWaiting: flag,
  hasAddress: flag,
  hasCard: flag,
  refreshToken: text,
  rememberMeToken: text,
  token: text,
}) {}

export class LoginResponse extends jsonModel({
  metaData: record(() => MetaData),
  responseData: record(() => LoginResponseData),
}) {}
