import { AuthService } from '../../services/auth_service';
import { FormatService } from '../../services/format_service';

/** Returns the text of an invitation: the customer's own message, if any, and their invitation link. */
export function invitation(message: string): string {
  const { inviteUrl } = AuthService.instance();
  return message.trim() === ''
    ? inviteUrl
    : FormatService.instance().createInviteMessage(message, inviteUrl);
}
