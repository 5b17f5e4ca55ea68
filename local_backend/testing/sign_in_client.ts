import { Backend } from '../server/backend.ts';
import { demoCustomer } from '../shop/seed/customers.ts';

/** Signs a customer in. Returns functions that send the customer's requests to the back end, without a network. */
export async function signInClient(emailAddress = demoCustomer.email, backend = new Backend()) {
  let authorization = '';
  const send = async (method: string, url: string, body = '') => {
    const [path = '', query] = url.split('?');
    const headers = { authorization };
    const call = { method, path, query: new URLSearchParams(query), headers, body };
    const response = await backend.handle(call);
    const text = String(response.body);
    return { status: response.status, text, ...(/^\{/.test(text) ? JSON.parse(text) : {}) };
  };
  const form = new URLSearchParams({
    customerEmail: emailAddress,
    password: demoCustomer.password,
  });
  const { responseData } = await send('POST', 'login', form.toString());
  authorization = `JWTBearer ${responseData.token}`;
  return { backend, send, get: async (path: string) => (await send('GET', path)).responseData };
}
