import { Backend } from '../../local_backend/server/backend.ts';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import type { HttpClient } from '../shared/http_client';
import { scriptedBackEnd } from './back_end';
import type { Answer } from './back_end';

const clientOf = (shop: Backend): HttpClient => ({
  async send({ address, body = '', headers = {}, method }) {
    const { pathname, searchParams: query } = new URL(address);
    const lowerCased = Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const call = { method, path: pathname, query, headers: lowerCased, body: String(body) };
    const reply = await shop.handle(call);
    if (reply.cut) throw new Error('Connection lost');
    return { status: reply.status, body: String(reply.body), requestAddress: address };
  },
});

/**
 * A customer has signed in to the local shop, which really answers. A test can put answers of its own in
 * the place of single ones, also later: `answers['POST cart/add'] = noAnswer`.
 */
export async function localShop(
  answers: Record<string, Answer> = {},
  { emailAddress = demoCustomer.email } = {},
) {
  const shop = new Backend();
  const backEnd = scriptedBackEnd(answers, clientOf(shop));
  await backEnd.session.login(demoCustomer.password, undefined, undefined, {
    customerEmail: emailAddress,
  });
  backEnd.calls.length = 0;
  return { ...backEnd, shop };
}
