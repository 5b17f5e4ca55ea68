import { AuthService } from '../../services/auth_service';
import { NotificationService } from '../../services/notification_service';

/** Opens the Vellara club's tasting notes and live tastings on the shop's website. */
export function openVellaraHub(): void {
  const hub = AuthService.instance().websiteUrl('tastingnotes');
  void NotificationService.instance().handleHttpLink(hub);
}
