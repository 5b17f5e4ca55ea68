import { AuthService } from '../../services/auth_service';
import { FormatService } from '../../services/format_service';

/** What a friend gets: the customer's link, below their own words if there are any. */
export function invitation(message: string): string {
  const { inviteUrl } = AuthService.instance();
  return message.trim() === ''
    ? inviteUrl
    : FormatService.instance().createInviteMessage(message, inviteUrl);
}
