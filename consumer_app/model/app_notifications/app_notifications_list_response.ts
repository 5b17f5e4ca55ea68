import { flag, int, jsonModel, record, sparseList } from '../../shared/json_model';
import { AppNotification } from './app_notification';

export class AppNotificationsListResponse extends jsonModel({
  moreToLoad: flag,
  notifications: sparseList(record(() => AppNotification)),
  totalUnread: int,
}) {}
