import { jsonModel, record } from '../../shared/json_model';
import { Order } from './order';

export class OrderDetail extends jsonModel({ order: record(() => Order) }) {}
