import { Backend } from '../../local_backend/server/backend.ts';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import type { WebsiteChanges } from '../../local_backend/shop/website_changes.ts';
import type { HttpResponse, HttpRequest } from '../shared/http_client';
import { scriptedBackEnd } from './back_end';
import type { ResponseOrHandler } from './back_end';
import { settled } from './bloc_states';

const sendTo =
  (shop: Backend) =>
  async ({ url, body = '', headers = {}, method }: HttpRequest): Promise<HttpResponse> => {
    const { pathname, searchParams: query } = new URL(url);
    const lowerCaseHeaders = Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const bytes = typeof body === 'string' ? undefined : body;
    const text = typeof body === 'string' ? body : '';
    const call = { method, path: pathname, query, headers: lowerCaseHeaders, body: text, bytes };
    let response = await shop.handle(call);
    // Phones and browsers automatically resend a request if the connection closes without any data. So handle the
    // request a second time.
    if (response.cut === 'silently') response = await shop.handle(call);
    if (response.cut) throw new Error('Connection lost');
    return { status: response.status, body: String(response.body), requestedUrl: url };
  };

/**
 * Signs a customer in to the local back end, which handles all requests. Tests can replace single responses at any
 * time: `responses['POST cart/add'] = noResponse`. A replacement can call `ownResponse` to get the response of the
 * local back end.
 */
export async function localShop(
  responses: Record<string, ResponseOrHandler> = {},
  { emailAddress = demoCustomer.email } = {},
) {
  const shop = new Backend();
  const ownResponse = sendTo(shop);
  const backEnd = scriptedBackEnd(responses, { send: ownResponse });
  await backEnd.session.login(demoCustomer.password, undefined, undefined, {
    customerEmail: emailAddress,
  });
  backEnd.calls.length = 0;

  /** Sends a command to the local back end, such as `control('basket', { items: { 'wine-liked': 6 } })`. */
  const control = async (command: string, parameters: object = {}) => {
    const call = { method: 'POST', path: `_control/${command}`, body: JSON.stringify(parameters) };
    const response = await shop.handle({ ...call, query: new URLSearchParams(), headers: {} });
    if (response.status !== 200) throw new Error(`${command}: ${String(response.body)}`);
  };

  /** Simulates a change by the customer on the website, of which the app is not notified. */
  const onWebsite = (changes: WebsiteChanges) => control('website', { emailAddress, ...changes });

  /**
   * Holds back the responses to a request, such as "GET cart/details". The shop still handles the request at once.
   * Returns a function that delivers the response with the given index, and waits for its effects. Responses can be
   * delivered in any order.
   */
  const holdResponses = (call: string) => {
    const original = responses[call] ?? ownResponse;
    const releases: (() => void)[] = [];
    responses[call] = async (request) => {
      const response = typeof original === 'function' ? await original(request) : original;
      await new Promise<void>((resolve) => void releases.push(resolve));
      return response;
    };
    return (index: number) => {
      releases[index]!();
      return settled();
    };
  };

  return { ...backEnd, shop, ownResponse, control, onWebsite, holdResponses };
}
