import { jsonModel, record, sparseList } from '../../shared/json_model';
import { Address } from './address';
import { HoldLocation } from './hold_location';

/** The stores near an address. */
export class HoldLocationsResponse extends jsonModel({
  shippingAddress: record(() => Address),
  holdLocations: sparseList(record(() => HoldLocation)),
}) {}
