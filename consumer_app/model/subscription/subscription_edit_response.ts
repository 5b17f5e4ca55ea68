import { jsonModel, record } from '../../shared/json_model';
import { CustomerSubscription } from './customer_subscription';

/** What the back end says of a subscription that was changed. */
export class SubscriptionEditResponse extends jsonModel({
  customerSubscription: record(() => CustomerSubscription),
}) {}
