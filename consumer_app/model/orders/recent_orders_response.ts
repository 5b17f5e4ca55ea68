import { jsonModel, record, sparseList } from '../../shared/json_model';
import { MarketplaceBid } from './marketplace_bid';
import { Order } from './order';
import { Preorder } from './preorder';

export class RecentOrdersResponse extends jsonModel({
  orders: sparseList(record(() => Order)),
}) {}

export class PreordersResponse extends jsonModel({
  preOrders: sparseList(record(() => Preorder)),
}) {}

export class MarketplaceResponse extends jsonModel({
  marketplaceBids: sparseList(record(() => MarketplaceBid)),
}) {}
