import { AuthService } from '../../services/auth_service';
import { NotificationService } from '../../services/notification_service';

/** Opens the tasting notes and live tastings of the Vellara club, on the retailer's website. */
export function openVellaraHub(): void {
  const hub = AuthService.instance().websiteUrl('tastingnotes');
  void NotificationService.instance().handleHttpLink(hub);
}
