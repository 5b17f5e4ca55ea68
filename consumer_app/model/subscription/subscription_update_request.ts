import { flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import { SubscriptionResponseSplitType } from './subscription_response_split_type';

/**
 * The settings of a subscription. The back end sends this record with a subscription, and expects all of it back with
 * most changes.
 */
export class SubscriptionUpdateRequest extends jsonModel({
  id: int,
  subscriptionId: int,
  statusCode: text,
  signupStartDate: int,
  frequency: int,
  preferredDayOfMonth: int,
  billAddressId: int,
  shipAddressId: int,
  collectionHoldLocationId: int,
  creditCardId: int,
  productIdentifier: int,
  productIdentifierTypeId: int,
  productId: int,
  quantity: int,
  customerSubscriptionDefinedSplitTypes: list(record(() => SubscriptionResponseSplitType)),
  cancellationReasonId: int,
  cancellationReasonText: text,
  nextOrderDueDate: int,
  storeId: int,
  sendSignupOrder: flag,
  pricePointId: int,
}) {}
