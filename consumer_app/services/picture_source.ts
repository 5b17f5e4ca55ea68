import { AuthService } from './auth_service';
import { HttpService } from './http_service';

/** Only the back end itself gets the headers: they hold the customer's token. */
export function pictureSource(address: string): { uri: string; headers?: Record<string, string> } {
  const isOurs = address.startsWith(AuthService.instance().buildUrl('/'));
  return isOurs
    ? { uri: address, headers: HttpService.instance().appendHeaders() }
    : { uri: address };
}
