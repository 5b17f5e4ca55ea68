import { jsonModel, record, sparseList } from '../shared/json_model';
import { Address } from './checkout/address';

export class MyAddressesResponse extends jsonModel({
  addresses: sparseList(record(() => Address)),
}) {}
