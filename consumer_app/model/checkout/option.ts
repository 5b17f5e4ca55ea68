import { date, flag, jsonModel, record, text } from '../../shared/json_model';
import { ShipmentMethod } from './shipment_method';

/** A delivery option: a date and a method. */
export class Option extends jsonModel({
  code: text,
  deliveryDate: date,
  description: text,
  free: flag,
  methodDescription: text,
  shipmentMethod: record(() => ShipmentMethod),
  carrier: text,
  iconPath: text,
}) {
  static menuItems(options: readonly Option[]): { value: string | undefined; text: string }[] {
    return options.map(({ code, description = '' }) => ({ value: code, text: description }));
  }
}
