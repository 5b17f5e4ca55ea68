import { Backend } from '../../local_backend/server/backend.ts';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import type { WebsiteChanges } from '../../local_backend/shop/website_changes.ts';
import type { HttpReply, HttpRequest } from '../shared/http_client';
import { scriptedBackEnd } from './back_end';
import type { Answer } from './back_end';
import { settled } from './bloc_states';

const answerOf =
  (shop: Backend) =>
  async ({ address, body = '', headers = {}, method }: HttpRequest): Promise<HttpReply> => {
    const { pathname, searchParams: query } = new URL(address);
    const lowerCased = Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const bytes = typeof body === 'string' ? undefined : body;
    const text = typeof body === 'string' ? body : '';
    const call = { method, path: pathname, query, headers: lowerCased, body: text, bytes };
    let reply = await shop.handle(call);
    // As phones and browsers do by themselves.
    if (reply.cut === 'silently') reply = await shop.handle(call);
    if (reply.cut) throw new Error('Connection lost');
    return { status: reply.status, body: String(reply.body), requestAddress: address };
  };

/**
 * A customer has signed in to the local shop, which really answers. A test can put answers of its own in
 * the place of single ones, also later: `answers['POST cart/add'] = noAnswer`. They can be made from
 * `ownAnswer`, which is what the shop itself says to a request.
 */
export async function localShop(
  answers: Record<string, Answer> = {},
  { emailAddress = demoCustomer.email } = {},
) {
  const shop = new Backend();
  const ownAnswer = answerOf(shop);
  const backEnd = scriptedBackEnd(answers, { send: ownAnswer });
  await backEnd.session.login(demoCustomer.password, undefined, undefined, {
    customerEmail: emailAddress,
  });
  backEnd.calls.length = 0;

  /** Any of the commands below `/_control`: `control('basket', { items: { 'wine-liked': 6 } })`. */
  const control = async (command: string, rule: object = {}) => {
    const call = { method: 'POST', path: `_control/${command}`, body: JSON.stringify(rule) };
    const reply = await shop.handle({ ...call, query: new URLSearchParams(), headers: {} });
    if (reply.status !== 200) throw new Error(`${command}: ${String(reply.body)}`);
  };

  /** The customer changes something on the website, and the app hears nothing of it. */
  const onWebsite = (changes: WebsiteChanges) => control('website', { emailAddress, ...changes });

  /**
   * Holds back every answer to a call from now on, as a slow connection does: the shop has done its
   * work by then. What it gives lets the first answer go, or the second, in any order, and waits for
   * what follows.
   */
  const hold = (call: string) => {
    const answer = answers[call] ?? ownAnswer;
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

  return { ...backEnd, shop, ownAnswer, control, onWebsite, hold };
}
