import { AuthService } from '../../services/auth_service';
import { NotificationService } from '../../services/notification_service';

/** The club's pages of tasting notes and live tastings, on the retailer's website. */
export function openVellaraHub(): void {
  const hub = AuthService.instance().websiteUrl('tastingnotes');
  void NotificationService.instance().handleHttpLink(hub);
}
