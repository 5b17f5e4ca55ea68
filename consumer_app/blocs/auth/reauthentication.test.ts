import { secureStore } from '../../platform/secure_store.fake';
import { HttpService } from '../../services/http_service';
import type { PostOptions } from '../../services/http/request_options';
import { recordOrigin } from '../../shared/event_origin';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { singleton } from '../../shared/singletons';
import { scriptedBackEnd } from '../../testing/back_end';
import type { ScriptedResponse } from '../../testing/back_end';
import { flagsSet, settled, statesAfter } from '../../testing/bloc_states';
import { emma, wrongPassword, signedIn, startSession } from '../../testing/session';
import { AuthenticationBloc } from '../auth_bloc';
import { BlocEvent } from '../bloc_event_state_base';
import {
  AuthenticationEventCancelReauth,
  AuthenticationEventLogin,
  AuthenticationEventSubmitReauth,
} from '../events/bloc_auth_event';

// Replaces the analytics bloc, which would send requests of its own.
jest.mock('../heap_bloc', () => ({ HeapBloc: { instance: () => ({ emitEvent: jest.fn() }) } }));

const signedInAsTom: ScriptedResponse = {
  data: { customer: { id: 8, firstName: 'Tom' }, token: 'new' },
};

/** After the password prompt, `true` emits the whole event again, and `'resend'` resends only the refused request. */
const reauthModes = [{ allowReauthCancel: true }, { allowReauthCancel: 'resend' }] as const;

class Buy extends BlocEvent {
  constructor(
    readonly wines: string[],
    readonly options: PostOptions,
  ) {
    super();
  }
}

/**
 * Sets up a session that expires while the customer buys wines. `refuse('rioja')` makes the back end refuse the request
 * for that wine, because its token has expired. Then returns the names of the flags that are set in the bloc's state.
 * Requests with a new token succeed.
 */
async function expiredSession(
  logins: (ScriptedResponse | Promise<ScriptedResponse>)[] = [signedIn('new')],
  reauthOptions: PostOptions = reauthModes[0],
) {
  secureStore.reset();
  rootNavigator.reset();
  const bought: string[] = [];
  const pendingResponses = new Map<string, () => void>();
  const expiredTokens = ['JWTBearer old'];
  const { client, session } = scriptedBackEnd({
    'POST login': () => logins.shift()!,
    'POST buy': async ({ url, headers }) => {
      const wine = url.split('?')[1]!;
      if (expiredTokens.includes(headers?.Authorization ?? '')) {
        await new Promise<void>((resolve) => pendingResponses.set(wine, resolve));
        return { status: 401 };
      }
      bought.push(wine);
      return {};
    },
  });
  const bloc = new AuthenticationBloc();
  HttpService.create(session, bloc, client);
  await startSession(session, 'old');

  const ordersInFlight = new Set<BlocEvent>();
  const shop = {
    async emitEvent(event: BlocEvent) {
      recordOrigin(event);
      const { options, wines } = event as Buy;
      const isOrder = options.allowRetry === false;
      // Ignores an order that is emitted again while it is in flight.
      if (isOrder && ordersInFlight.has(event)) return;
      ordersInFlight.add(event);
      await Promise.all(
        wines.map((wine) => {
          const url = `https://back.end/buy?${wine}`;
          return HttpService.instance().post(url, { event, bloc: shop }, options);
        }),
      );
      ordersInFlight.delete(event);
    },
  };
  const buy = (
    wines: string | string[],
    options: PostOptions = { ...reauthOptions, allowRetry: false },
  ) => void shop.emitEvent(new Buy([wines].flat(), options));
  const refuse = async (wine: string) => {
    pendingResponses.get(wine)!();
    await settled();
    return flagsSet(bloc.state.latest ?? {});
  };
  const submit = () => statesAfter(bloc, new AuthenticationEventSubmitReauth('password', true));
  return { bloc, bought, buy, expiredTokens, ordersInFlight, refuse, session, submit };
}

const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 120));

const promptFlags = ['needsReauthenticating', 'allowCancelReauth', 'event'];

test.each(reauthModes)(
  'resends each request once, whether it was refused before, during or after the password prompt: %j',
  async (reauthOptions) => {
    const { bought, buy, refuse, submit } = await expiredSession(undefined, reauthOptions);
    buy('before');
    buy('during');
    buy('after');
    // One event with two requests: one is refused before the password prompt, the other one after it.
    buy(['two, before', 'two, after'], reauthOptions);
    buy('would open the login page', { allowRetry: false });

    await settled();
    expect(await refuse('before')).toEqual(expect.arrayContaining(promptFlags));
    await refuse('two, before');
    await refuse('during');
    // The password prompt is already open, so this refusal doesn't open the login page.
    expect(await refuse('would open the login page')).toEqual(expect.arrayContaining(promptFlags));
    expect(bought).toEqual([]);

    expect((await submit()).map(flagsSet)).toEqual([
      ['allowCancelReauth', 'isReauthenticating'],
      ['isReauthenticated'],
    ]);
    await refuse('after');
    expect(await refuse('two, after')).toEqual(['isReauthenticated']);
    await nextFrame();
    expect([...bought].sort()).toEqual([
      'after',
      'before',
      'during',
      'two, after',
      'two, before',
      'would open the login page',
    ]);
  },
);

test('buys once if the customer submits the right password twice, after two wrong ones', async () => {
  const logins = [wrongPassword, wrongPassword, signedIn('new'), signedIn('newer')];
  const { bloc, bought, buy, refuse, submit } = await expiredSession(logins);
  buy('rioja');
  await settled();
  await refuse('rioja');
  for (let wrong = 0; wrong < 2; wrong++) {
    const states = await submit();
    expect(states.at(-1)).toMatchObject({ serverMessage: 'Wrong password', event: undefined });
    expect(states.at(-1)?.networkError).toBeUndefined();
  }
  expect(bought).toEqual([]);

  bloc.emitEvent(new AuthenticationEventSubmitReauth('password', true));
  await submit();
  expect(bought).toEqual(['rioja']);
});

test('never resends purchases that the customer attempted before cancelling the password prompt', async () => {
  const logins = [wrongPassword, signedIn('new')];
  const { bloc, bought, buy, refuse, submit } = await expiredSession(logins);
  for (const wine of ['rioja', 'merlot', 'port']) buy(wine);
  await settled();
  await refuse('rioja');
  await submit();
  await statesAfter(bloc, new AuthenticationEventCancelReauth());
  expect(await refuse('merlot')).not.toContain('needsReauthenticating');

  buy('cava');
  await settled();
  expect(await refuse('cava')).toEqual(expect.arrayContaining(promptFlags));
  await submit();
  await refuse('port');
  await nextFrame();
  expect(bought).toEqual(['cava']);
});

test.each(['before', 'after'])(
  'ignores the response to a cancelled sign-in if it arrives %s the next sign-in',
  async (moment) => {
    let respond!: (response: ScriptedResponse) => void;
    const delayedLogin = new Promise<ScriptedResponse>((resolve) => (respond = resolve));
    const logins = [delayedLogin, signedIn('new')];
    const { bloc, bought, buy, refuse, session, submit } = await expiredSession(logins);
    buy('rioja');
    await settled();
    await refuse('rioja');
    await submit();
    await statesAfter(bloc, new AuthenticationEventCancelReauth());
    if (moment === 'before') respond(signedInAsTom);
    await settled();
    expect(session.customer?.firstName).toBe('Emma');

    buy('cava');
    await settled();
    await refuse('cava');
    await submit();
    respond(signedInAsTom);
    await settled();
    expect(bought).toEqual(['cava']);
    expect(session.customer?.firstName).toBe('Emma');
  },
);

test.each(reauthModes)(
  "doesn't resend a purchase if the sign-in returns no token: %j",
  async (reauthOptions) => {
    const logins = [{ data: { customer: emma } }, signedIn('new')];
    const { bought, buy, expiredTokens, refuse, submit } = await expiredSession(
      logins,
      reauthOptions,
    );
    expiredTokens.push('JWTBearer null');
    buy('rioja');
    await settled();
    await refuse('rioja');
    expect(flagsSet((await submit()).at(-1)!)).toContain('notAuthenticated');
    buy('merlot');
    await settled();
    await refuse('merlot');
    await submit();
    expect(bought).toEqual(['merlot']);
  },
);

test("doesn't resend refused purchases after the customer signs in on the login page", async () => {
  let respond!: (response: ScriptedResponse) => void;
  const login = new Promise<ScriptedResponse>((resolve) => (respond = resolve));
  const { bloc, bought, buy, refuse, session } = await expiredSession([login]);
  buy('rioja');
  buy('merlot');
  // Without `allowReauthCancel`, the refusal of this request opens the login page.
  buy('cava', {});
  await settled();
  const loginPageFlags = ['notAuthenticated', 'needsReauthenticating'];
  expect(await refuse('cava')).toEqual(loginPageFlags);
  expect(await refuse('rioja')).toEqual(loginPageFlags);
  bloc.pages.checkForPageRoute(bloc.state.latest!, false);

  // Pages that are closing can still send requests. Their refusal must not interrupt the sign-in on the login page.
  buy('port', {});
  buy('sherry');
  const caller = { event: new Buy([], {}), bloc };
  expect(await HttpService.instance().renewSession(caller)).toBe(false);
  bloc.emitEvent(new AuthenticationEventLogin('emma@example.com', 'password'));
  await settled();
  expect(await refuse('port')).toEqual(['isAuthenticating']);
  expect(await refuse('sherry')).toEqual(['isAuthenticating']);
  respond(signedIn('new'));
  await settled();
  expect(session.authToken).toBe('new');
  await nextFrame();
  await bloc.pages.navigateToInitialAuthenticatedPage();
  await refuse('merlot');
  await nextFrame();
  expect(bought).toEqual([]);
});

test.each(reauthModes)(
  "doesn't resend purchases if another customer signs in at the password prompt: %j",
  async (reauthOptions) => {
    const { bloc, bought, buy, expiredTokens, ordersInFlight, refuse, submit } =
      await expiredSession([signedInAsTom, signedInAsTom], reauthOptions);
    const closeConfirmation = bloc.pages.keepOpen();
    buy('rioja');
    buy('merlot');
    buy('would open the login page', {});
    await settled();
    // This refusal doesn't open the login page, because an order confirmation is open.
    await refuse('would open the login page');
    await refuse('rioja');
    await submit();
    await refuse('merlot');
    closeConfirmation();
    await nextFrame();
    await nextFrame();

    expect([bought, ordersInFlight.size]).toEqual([[], 0]);
    expect(rootNavigator.opened).toEqual([{ method: 'resetTo', name: 'shell', props: {} }]);

    // After this customer's own session has expired, their purchase is resent.
    expiredTokens.push('JWTBearer new');
    buy('malbec');
    await settled();
    await refuse('malbec');
    expiredTokens.pop();
    await submit();
    expect(bought).toEqual(['malbec']);
  },
);

test("deletes the previous customer's details and basket if another customer signs in at the password prompt", async () => {
  const basket = singleton('customer', () => ({ dispose: jest.fn() }));
  const { buy, refuse, submit } = await expiredSession([signedInAsTom]);
  const previousBasket = basket();
  buy('rioja');
  await settled();
  await refuse('rioja');
  await submit();
  expect(previousBasket.dispose).toHaveBeenCalled();
  expect(basket()).not.toBe(previousBasket);
  expect(await secureStore.read('hashedId')).toBeUndefined();
  expect(await secureStore.read('contactNumber')).toBeUndefined();
  expect(await secureStore.read('id')).toBe('8');
});
