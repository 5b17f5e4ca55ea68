import { jsonModel, record } from '../../shared/json_model';
import { CustomerSubscription } from './customer_subscription';

export class SubscriptionEditResponse extends jsonModel({
  customerSubscription: record(() => CustomerSubscription),
}) {}
