import { jsonModel, num } from '../../shared/json_model';

export class ShipmentMethod extends jsonModel({ price: num }) {}
