import { date, jsonModel, text } from '../../shared/json_model';

export class DeliveryDeadline extends jsonModel({
  cutOffTime: date,
  deliveryDate: date,
  deliveryDay: text,
}) {}
