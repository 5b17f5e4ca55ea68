import { jsonModel, record, sparseList } from '../../shared/json_model';
import { Address } from './address';
import { HoldLocation } from './hold_location';

/** The pick-up stores near a delivery address. */
export class HoldLocationsResponse extends jsonModel({
  shippingAddress: record(() => Address),
  holdLocations: sparseList(record(() => HoldLocation)),
}) {}
