import { Backend } from '../../local_backend/server/backend.ts';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import type { WebsiteChanges } from '../../local_backend/shop/website_changes.ts';
import type { HttpResponse, HttpRequest } from '../shared/http_client';
import { scriptedBackEnd } from './back_end';
import type { Answer } from './back_end';
import { settled } from './bloc_states';

const answerOf =
  (shop: Backend) =>
  async ({ address, body = '', headers = {}, method }: HttpRequest): Promise<HttpResponse> => {
    const { pathname, searchParams: query } = new URL(address);
    const lowerCased = Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const bytes = typeof body === 'string' ? undefined : body;
    const text = typeof body === 'string' ? body : '';
    const call = { method, path: pathname, query, headers: lowerCased, body: text, bytes };
    let reply = await shop.handle(call);
    // Send the request again, as phones and browsers do automatically.
    if (reply.cut === 'silently') reply = await shop.handle(call);
    if (reply.cut) throw new Error('Connection lost');
    return { status: reply.status, body: String(reply.body), requestAddress: address };
  };

/**
 * Signs a customer in to the local shop, which handles all requests. Tests can replace single responses at any time:
 * `answers['POST cart/add'] = noResponse`. `ownResponse` returns the shop's own response to a request.
 */
export async function localShop(
  answers: Record<string, Answer> = {},
  { emailAddress = demoCustomer.email } = {},
) {
  const shop = new Backend();
  const ownResponse = answerOf(shop);
  const backEnd = scriptedBackEnd(answers, { send: ownResponse });
  await backEnd.session.login(demoCustomer.password, undefined, undefined, {
    customerEmail: emailAddress,
  });
  backEnd.calls.length = 0;

  /** Runs a command below `/_control`, such as `control('basket', { items: { 'wine-liked': 6 } })`. */
  const control = async (command: string, rule: object = {}) => {
    const call = { method: 'POST', path: `_control/${command}`, body: JSON.stringify(rule) };
    const reply = await shop.handle({ ...call, query: new URLSearchParams(), headers: {} });
    if (reply.status !== 200) throw new Error(`${command}: ${String(reply.body)}`);
  };

  /** Simulates a change by the customer on the website, of which the app is not notified. */
  const onWebsite = (changes: WebsiteChanges) => control('website', { emailAddress, ...changes });

  /**
   * Delays all further responses to a call, like a slow connection: the shop has already handled the request. Returns a
   * function that releases the response with this index, in any order, and waits for the effects.
   */
  const hold = (call: string) => {
    const answer = answers[call] ?? ownResponse;
    const releases: (() => void)[] = [];
    answers[call] = async (request) => {
      const reply = typeof answer === 'function' ? await answer(request) : answer;
      await new Promise<void>((resolve) => void releases.push(resolve));
      return reply;
    };
    return (index: number) => {
      releases[index]!();
      return settled();
    };
  };

  return { ...backEnd, shop, ownResponse, control, onWebsite, hold };
}
