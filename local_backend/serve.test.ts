import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { demoCustomer } from './shop/seed/customers.ts';
import { serve } from './serve.ts';

let server: Awaited<ReturnType<typeof serve>>;

beforeAll(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'shop-'));
  mkdirSync(join(folder, 'web-secrets'));
  mkdirSync(join(folder, 'web/static'), { recursive: true });
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(folder, 'web-secrets/secret.txt'), 'secret');
  writeFileSync(join(folder, 'web/index.html'), '<title>The app</title>');
  writeFileSync(join(folder, 'web/static/index-0123456789abcdef01.js'), 'run();'.repeat(500));
  server = await serve({ port: 0, webRoot: join(folder, 'web') });
});
afterAll(() => server.close());
beforeEach(() => send('POST', '_control/reset'));

function send(method: string, path: string, options: RequestInit = {}) {
  return fetch(`http://127.0.0.1:${server.port}/${path}`, { method, ...options });
}

async function signIn(password = demoCustomer.password) {
  const body = new URLSearchParams({ customerEmail: demoCustomer.email, password });
  const response = await send('POST', 'login', { body });
  const { metaData, responseData } = await response.json();
  return { status: response.status, code: metaData.responseCode, token: responseData.token };
}

async function codesFor(token: string, path = 'customer/details', method = 'GET') {
  const response = await send(method, path, { headers: { Authorization: `JWTBearer ${token}` } });
  const { metaData } = await response.json();
  return [response.status, metaData.responseCode];
}

const setFault = (rule: object) =>
  send('POST', '_control/fault', {
    body: JSON.stringify({ method: 'POST', path: '/login', ...rule }),
  });

const calls = async () => (await send('GET', '_control/calls')).json();

describe('sessions', () => {
  test('keeps earlier tokens valid after another sign-in, until the sessions expire', async () => {
    const first = await signIn();
    const second = await signIn();
    expect(first).toMatchObject({ status: 200, code: 200 });
    expect(await codesFor('null')).toEqual([401, 401]);
    expect(await codesFor(first.token)).toEqual([200, 200]);
    expect(await codesFor(second.token, 'customer/details.json/')).toEqual([200, 200]);

    await send('POST', '_control/expire');
    expect(await codesFor(second.token)).toEqual([401, 401]);
  });

  test('signs in with the changed password only, until a reset restores the original password', async () => {
    const { token } = await signIn();
    const change = (oldPassword: string) =>
      codesFor(
        token,
        `customer/updatePassword?${new URLSearchParams({ oldPassword, newPassword: 'Cellar+Door 9' })}`,
        'POST',
      );
    expect(await change('wrong')).toEqual([200, 299]);
    expect(await change(demoCustomer.password)).toEqual([200, 200]);

    expect(await signIn()).toEqual({ status: 200, code: 900, token: undefined });
    expect(await signIn('Cellar+Door 9')).toMatchObject({ code: 200 });
    await send('POST', '_control/reset');
    expect(await signIn()).toMatchObject({ code: 200 });
  });
});

describe('faults', () => {
  test.each([
    [{ fault: 'status', value: 503 }, 503, { responseCode: 503, responseMessage: '' }],
    [
      { fault: 'code', value: 950, message: 'Closed' },
      200,
      { responseCode: 950, responseMessage: 'Closed' },
    ],
    [{ fault: 'text', value: '<h1>Oops</h1>', status: 500 }, 500, '<h1>Oops</h1>'],
  ])('applies the fault %j to the next call only', async (fault, status, expected) => {
    await setFault(fault);
    await send('OPTIONS', 'login');
    const response = await send('POST', 'login');
    const body = await response.text();
    expect(response.status).toBe(status);
    expect(response.headers.get('access-control-allow-origin')).toBe('*');
    expect(typeof expected === 'string' ? body : JSON.parse(body).metaData).toEqual(expected);
    expect(await signIn()).toMatchObject({ code: 200 });
    expect(await calls()).toEqual([
      { method: 'POST', path: 'login', status },
      { method: 'POST', path: 'login', status: 200 },
    ]);
  });

  test('applies the fault "slow" only to as many calls as `times` sets', async () => {
    await setFault({ fault: 'slow', value: 150, times: 1 });
    const order: string[] = [];
    await Promise.all([
      signIn().then(() => order.push('first')),
      // Send the second request later, so that the fault applies to the first one.
      new Promise((resolve) => setTimeout(resolve, 30))
        .then(() => signIn())
        .then(() => order.push('second')),
    ]);
    expect(order).toEqual(['second', 'first']);
  });

  test.each([
    ['drop', demoCustomer.password, 'HTTPParserError'],
    ['lost', 'Cellar-Door-9', 'HTTPParserError'],
    // Unlike the other faults, this one closes the connection without sending any data. A browser could then resend the
    // request.
    ['lostSilently', 'Cellar-Door-9', 'SocketError'],
  ])(
    'closes the connection if the fault "%s" is set for a password change, after which the password is %s',
    async (fault, password, failure) => {
      const { token } = await signIn();
      await setFault({ path: 'customer/*', fault });
      const query = new URLSearchParams({
        oldPassword: demoCustomer.password,
        newPassword: 'Cellar-Door-9',
      });
      const change = codesFor(token, `customer/updatePassword?${query}`, 'POST');
      expect(await change.catch((error: Error) => (error.cause as Error).name)).toBe(failure);
      expect(await signIn(password)).toMatchObject({ code: 200 });
    },
  );

  test.each([
    'not JSON',
    '{"method":"POST","fault":"drop"}',
    '{"method":"POST","path":"login","fault":"explode"}',
    '{"method":"POST","path":"login","fault":"slow"}',
    '{"method":"POST","path":"login","fault":"status","value":99}',
    '{"method":"POST","path":"login","fault":"drop","times":0}',
  ])('refuses the invalid fault %s', async (body) => {
    expect((await send('POST', '_control/fault', { body })).status).toBe(400);
  });
});

test('fills a shelf with as many wines as a request to _control/shelf sets', async () => {
  const { token } = await signIn();
  const get = async (path: string) => {
    const response = await send('GET', path, { headers: { Authorization: `JWTBearer ${token}` } });
    return (await response.json()).responseData;
  };
  await send('POST', '_control/shelf', { body: '{"wines":1000}' });
  const shelf = await get('wines/assortment?page=0&assortmentName=frontPageBestSellers');
  const urls = new Set<string>(shelf.products.map((wine: { urlString: string }) => wine.urlString));
  expect([urls.size, shelf.moreToLoad]).toEqual([1000, false]);
  const [last = ''] = [...urls].slice(-1);
  expect((await get(`wines/${last}`)).product.urlString).toBe(last);
});

test('lets web pages of another origin send requests and read error responses', async () => {
  const preflight = await send('OPTIONS', 'cart/add');
  expect(preflight.headers.get('access-control-allow-methods')).toContain('PATCH');
  expect(preflight.headers.get('access-control-allow-headers')).toContain('authorization');
  const responses = await Promise.all([
    send('GET', 'customer/details'),
    send('GET', 'no/such/call'),
    send('GET', 'wines/%zz'),
    send('GET', `?comment=${'a'.repeat(1_100_000)}`),
  ]);
  expect(responses.map((response) => response.status)).toEqual([401, 404, 400, 431]);
  for (const { headers } of responses) expect(headers.get('access-control-allow-origin')).toBe('*');
});

test('serves the shop’s website to browsers if there is no web build of the app', async () => {
  const shop = await serve({ port: 0 });
  const headers = { Accept: 'text/html,*/*' };
  const response = await fetch(`http://127.0.0.1:${shop.port}/terms`, { headers });
  expect(await response.text()).toContain('id="stelvo"');
  await shop.close();
});

describe('the web build', () => {
  const html = { headers: { Accept: 'text/html,*/*' } };

  test('serves the web build on the same port as the back end, compressed and cacheable', async () => {
    const bodies = await Promise.all(
      [
        send('GET', '', html),
        send('GET', 'basket/later', html),
        send('GET', 'customer/details', html),
      ].map(async (response) => (await response).text()),
    );
    expect(new Set(bodies)).toEqual(new Set(['<title>The app</title>']));
    expect(await (await send('GET', '')).json()).toHaveProperty('metaData');

    const script = await send('GET', 'static/index-0123456789abcdef01.js');
    expect(script.headers.get('content-encoding')).toBe('gzip');
    expect(script.headers.get('cache-control')).toContain('immutable');
    expect(await script.text()).toBe('run();'.repeat(500));
  });

  test('serves the shop’s website instead of the web build if a frame requests a page', async () => {
    const headers = { 'Sec-Fetch-Dest': 'iframe', Accept: 'text/html' };
    const titleIn = async (path: string) => {
      const response = await send('GET', path, { headers });
      return [response.status, /<h1>([^<]*)/.exec(await response.text())?.[1]];
    };
    const home = [200, 'Wine from people, not factories'];
    expect(await titleIn('')).toEqual(home);
    expect(await titleIn('index.html?hashedId=1')).toEqual(home);
    expect(await titleIn('terms')).toEqual([200, 'Terms and conditions']);
    const gift = 'Emma Harding has given you £80 to spend on wine';
    expect(await titleIn('invite/emma-harding')).toEqual([200, gift]);
    expect(await titleIn('customer/details')).toEqual([404, 'Page not found']);
  });

  test.each([
    '/../secret.txt',
    '/%2e%2e/secret.txt',
    '/..%2fsecret.txt',
    '/static/..%2f..%2fweb-secrets%2fsecret.txt',
    '/../web-secrets/secret.txt',
  ])("serves no file outside the web build's folder for %s", async (path) => {
    // Don't use `fetch`, which would resolve the ".." in the path.
    const status = await new Promise((resolve, reject) => {
      request({ port: server.port, path }, (response) => resolve(response.resume().statusCode))
        .on('error', reject)
        .end();
    });
    expect(status).toBe(404);
  });
});
