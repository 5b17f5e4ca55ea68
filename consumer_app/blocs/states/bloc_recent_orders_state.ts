import type { OrderDetail } from '../../model/orders/order_detail';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class RecentOrdersState extends blocState({
  ...networkValues,
  orderDetail: absent<OrderDetail>(),
  itemCount: 0,
}) {}
