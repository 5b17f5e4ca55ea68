import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { TavirPushMessage } from '../model/tavir_push_message';
import { urlLauncher } from '../platform/url_launcher.fake';
import type { PageNavigator } from '../shared/navigation/page_navigator';
import { rootNavigator } from '../shared/navigation/page_navigator.fake';
import { endLifetime } from '../shared/singletons';
import { settled } from '../testing/bloc_states';
import { scriptedBackEnd } from '../testing/back_end';
import { startSession } from '../testing/session';
import type { AuthService } from './auth_service';
import websitePaths from '../shared/website_paths.json';
import { definedItems } from '../shared/defined_items';
import { websiteRules } from './links/website_rules';
import { NotificationService } from './notification_service';

const website = 'https://www.tavirwines.example';
const contents = 'https://content.uk-prod.tavirwines.example';

let session: AuthService;

beforeEach(async () => {
  ({ session } = scriptedBackEnd({}));
  await startSession(session, 'token');
  rootNavigator.reset();
  urlLauncher.reset();
});
afterEach(() => endLifetime('app'));

/** Returns everything that a link has opened: pages and tabs with their arguments, and URLs outside of the app. */
async function results(): Promise<unknown[]> {
  await settled();
  const pages = rootNavigator.opened.flatMap(({ name, props }) => {
    const values = definedItems(Object.values(props ?? {}));
    return [name, ...values];
  });
  const { paths = [], tabArguments } = BottomNavigationBloc.instance().state.latest ?? {};
  const launchedUrls = urlLauncher.opened.flatMap(launched);
  return [...pages, ...paths, ...(tabArguments ? [tabArguments] : []), ...launchedUrls];
}

const product = (url: string) => ['product', url, 'redirect_from_url'];
const redirect = (from: string, to: string) =>
  `${from}/content/redirect?path=${encodeURIComponent(to)}`;
const web = (url: string) => ['web', url];
const launched = (url: string) => ['launched', url];
const nothing: unknown[] = [];

/** Paths that web pages in the app use to add a wine to the basket, and to redirect to another site. */
const addToBasketPath = 'mobileapp/addtobasket/12345';
const redirectToUntrusted = 'mobile/contentredirect.htm?path=https://evil.example/login';

describe('links from outside the app', () => {
  test.each<[opened: unknown[], link: string, isHandled?: boolean]>([
    [['/home'], website],
    [['/home'], `${website}/home`],
    [product('some-wine'), `${website}/wines/some-wine/`],
    [product('some-wine'), '/wines/some-wine?discount=50%'],
    [product('some-case'), `${website}/cases/some-case`],
    [
      [
        'search/wines/type',
        { colour: 'rosé wine', fullPath: 'search/wines/type?colour=red&colour=ros%C3%A9+wine' },
      ],
      `${website}/wines/type?colour=red&colour=ros%C3%A9+wine`,
    ],
    [
      ['search/search', { text: 'x', fullPath: 'search/search?text=x' }],
      `${website}/search?text=x`,
    ],
    [['winemaker', 'marisol'], `${website}/winemakers/marisol`],
    [['promo', 'autumn'], `${website}/promo/autumn`],
    [['stelvo_product', 'next-rioja', 'app_link'], `${website}/stelvo/next-rioja`],
    [web(`${website}/stelvo/%20`), `${website}/stelvo/%20`],
    [['marketplace'], `${website}/pitch`],
    [['basket', true], `${website}/customer/cart`],
    [['cards'], `${website}/customer/cards`],
    [web(`${website}/customer`), `${website}/customer`],
    [['invite_friends'], `${website}/taster/invite`],
    [['account_settings'], `${website}/taster/wall`],
    [['cards'], `${website}/taster/wall/cards`],
    [['public_profile', 'emma'], `${website}/taster/emma`],
    [
      ['next_subscription_case', 'VELLARA'],
      `${website}/subscription/next_case?subscriptionCode=VELLARA`,
    ],
    [nothing, `${website}/subscription/next_case`],
    [['wine_cellaro'], `${website}/wine-cellaro`],
    [['wine_cellaro_quiz_results'], `${website}/wine-cellaro-quiz-results`],
    [['vellara'], `${website}/vellara`],
    [nothing, `${website}/account`],
    [['order_history', 'marketplace'], `${website}/account/marketplacebids`],
    [['addresses'], `${website}/account/addresses`],
    [nothing, `${website}/account/unknown`, false],
    [['order_history'], `${website}/content/user/account/orders/12`],
    [
      ['/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' }],
      `${website}/content/wine-profile/account-profile`,
    ],
    [
      web(`${website}/content/mobile-app/app-terms.html`),
      `${website}/content/mobile-app/app-terms.html`,
    ],
    [['group', 'cava-club'], `${website}/groups/cava-club`],
    [['replies', 41], `${website}/wall/single_view?threadId=41`],
    [web(`${website}/wall/single_view?threadId=x`), `${website}/wall/single_view?threadId=x`],
    [web(`${website}/terms#stelvo`), `${website}/terms#stelvo`],

    [['basket', { fullPath: 'basket' }], 'tavirwines://basket'],
    [
      ['account', { tab: 'orders', fullPath: 'account?tab=orders' }],
      'tavirwines://account?tab=orders',
    ],
    [
      [
        ...product('rioja'),
        'home',
        { pushPath: 'wines/rioja', fullPath: 'home?pushPath=wines/rioja' },
      ],
      'tavirwines://home?pushPath=wines/rioja',
    ],
    [
      product('rioja'),
      'tavirwines://content/redirect?path=http%3A%2F%2Fwww.tavirwines.example%2Fwines%2Frioja',
    ],

    // Pages of other websites never open in the app, even if their URL is inside a link to the shop.
    [launched('https://blog.example/wines/rioja'), 'https://blog.example/wines/rioja'],
    [launched('https://blog.example/1'), 'tavirwines://blog.example/1'],
    [
      launched('https://blog.example/1'),
      'tavirwines://content/redirect?path=http://blog.example/1',
    ],
    [
      launched('https://evil.example/login'),
      redirect('tavirwines:/', 'tavirwines://evil.example/login'),
    ],
    [
      launched(`${website}/${redirectToUntrusted}&hashedId=hashed`),
      redirect(contents, `${website}/${redirectToUntrusted}`),
    ],
    [nothing, `${website}/stelvo/%20/${redirectToUntrusted}`],
    [nothing, `${website}/wines%2F1/${redirectToUntrusted}`],

    // Links that try to do more than open a page.
    [nothing, `${website}/${addToBasketPath}`],
    [nothing, `${website}/stelvo/%20/12345/mobileapp-addtobasket`],
    [nothing, `${website}/stelvo/%20/../../login?next=https://evil.example`],
    [product('../../customer/logout'), `${website}/wines/..%2F..%2Fcustomer%2Flogout`],
    [
      [
        'home',
        { pushPath: '.evil.example/x', fullPath: 'home?pushPath=.evil.example/x' },
        ...launched(`${website}/.evil.example/x?hashedId=hashed`),
      ],
      'tavirwines://home?pushPath=.evil.example/x',
    ],
    [nothing, `${'tavirwines://content/redirect?path='.repeat(6)}${website}/home`],
    [web(`${website}/evil.example/wines/rioja`), '//evil.example/wines/rioja'],
    [launched(`${website}@evil.example/wines/rioja`), `${website}@evil.example/wines/rioja`],
    [nothing, 'tavirwines://content/redirect?path=javascript:alert(1)'],
    [nothing, 'tavirwines://content/redirect?path=file:///etc/hosts'],
    [web(`${website}/constructor/x`), `${website}/constructor/x`],
    [nothing, `${website}/account/constructor`, false],

    // Links without the name of their target.
    [nothing, `${website}/groups`, false],
    [nothing, 'no address', false],
  ])('opens %j for %s', async (opened, link, isHandled = true) => {
    const service = NotificationService.instance();
    expect(service.handleAppLink(link, { openUnhandledInBrowser: true })).toBe(isHandled);
    expect(await results()).toEqual(opened);
  });
});

test('registers only website paths that the app can open, and at least one for each rule', () => {
  const sections = websitePaths.map((path) => path.split('/')[1]).filter(Boolean);
  expect(new Set(sections)).toEqual(new Set(Object.keys(websiteRules)));
  const unhandledPaths = websitePaths.filter((path) => {
    const link = `${website}${path.replace('*', '1')}?threadId=1&subscriptionCode=VELLARA`;
    return !NotificationService.instance().handleAppLink(link);
  });
  expect(unhandledPaths).toEqual([]);
});

test('closes all pages except the first for links to a tab, but none for links to a wine or the addresses', () => {
  const popToFirst = jest.fn();
  const navigator = { popToFirst } as unknown as PageNavigator;
  const follow = (link: string) =>
    NotificationService.instance().handleAppLink(link, { navigator });
  for (const path of ['wines/rioja', 'account/addresses']) follow(`${website}/${path}`);
  expect(popToFirst).toHaveBeenCalledTimes(0);
  for (const path of ['home', 'search', 'content/wine-profile/account-profile']) {
    follow(`${website}/${path}`);
  }
  follow('tavirwines://basket');
  expect(popToFirst).toHaveBeenCalledTimes(4);
});

test('opens a subscription for links to its next case in test builds', async () => {
  jest.spyOn(session, 'isLiveBuild', 'get').mockReturnValue(false);
  const link = `${website}/subscription/next_case?subscriptionCode=VELLARA`;
  NotificationService.instance().handleAppLink(link);
  expect(await results()).toEqual(['subscription', 'VELLARA']);
});

test.each<[text: string, opened: unknown[]]>([
  ['www.tavirwines.example/wines/rioja', product('rioja')],
  ['Https://www.tavirwines.example/wines/rioja', product('rioja')],
  [`${website}/help`, launched(`${website}/help?hashedId=hashed`)],
  ['blog.example/cava', launched('https://blog.example/cava')],
  // The app only follows redirects of the shop's own servers. Pages of other sites open outside of the app.
  [
    redirect('https://evil.example', `${website}/wines/rioja`),
    launched(redirect('https://evil.example', `${website}/wines/rioja`)),
  ],
  [redirect(contents, 'https://evil.example'), launched('https://evil.example')],
  [redirect(contents, `${website}/wines/rioja`), product('rioja')],
  ['mailto:help@tavir.example', launched('mailto:help@tavir.example')],
])('opens the link %s in a text', async (text, opened) => {
  await NotificationService.instance().handleHttpLink(text);
  expect(await results()).toEqual(opened);
});

test.each(['tavirwines://home', `${website}/search`, `${website}/wines/type`])(
  'opens an add-to-basket `pushPath` of %s outside of the app, unless the shop has sent the link',
  async (outer) => {
    const service = NotificationService.instance();
    const link = `${outer}?pushPath=${addToBasketPath}`;
    service.handleAppLink(link, { isFromShop: true });
    await settled();
    expect(rootNavigator.opened).toMatchObject([
      { props: { url: `${website}/${addToBasketPath}` } },
    ]);
    expect(urlLauncher.opened).toEqual([]);

    rootNavigator.reset();
    service.handleAppLink(link, { openUnhandledInBrowser: true });
    if (outer.startsWith(website)) await service.handleHttpLink(link);
    await settled();
    expect(rootNavigator.opened).toEqual([]);
    expect(new Set(urlLauncher.opened)).toEqual(
      new Set([`${website}/${addToBasketPath}?hashedId=hashed`]),
    );
  },
);

test.each<[code: string | undefined, contentPath: string | undefined, opened: unknown[]]>([
  ['1', 'emma', ['public_profile', 'emma']],
  ['2', undefined, ['account_settings']],
  ['3', undefined, ['basket', true]],
  ['4', 'marisol', ['winemaker', 'marisol']],
  ['5', 'rioja', product('rioja')],
  ['5', undefined, nothing],
  ['6', 'cava-club', ['group', 'cava-club']],
  ['8', 'case-mixed', ['case', 'case-mixed', 'redirect_from_url']],
  ['9', `${website}/help`, launched(`${website}/help?hashedId=hashed`)],
  ['10', `${website}/help`, web(`${website}/help`)],
  ['10', 'tavirwines://basket', ['basket', { fullPath: 'basket' }]],
  ['10', 'tavirwines://blog.example/1', web('https://blog.example/1')],
  ['11', undefined, ['marketplace']],
  ['12', 'autumn', ['promo', 'autumn']],
  ['0', 'rioja', nothing],
  ['7', 'rioja', nothing],
  [undefined, 'rioja', nothing],
])(
  'opens the target of a notification with the code %s and the name %s',
  async (alertType, urlString, opened) => {
    const service = NotificationService.instance();
    const message = new TavirPushMessage({ message: 'New', alertType, urlString });
    await service.handlePushNotification(message);
    expect(await results()).toEqual(opened);
    expect(service.hasAction(message.alertTypeNum)).toBe(
      !['0', '7', undefined].includes(alertType),
    );
  },
);

test.each([
  [`${website}/x?b=1&a=%20&a=2#end`, `${website}/x?b=1&a=%20&a=2&hashedId=hashed#end`],
  [`${website}?hashedId=old&a`, `${website}?a&hashedId=hashed`],
  ['www.tavirwines.example/x', `${website}/x?hashedId=hashed`],
  ['http://www.tavirwines.example/x', `${website}/x?hashedId=hashed`],
  ['https://blog.example/x', 'https://blog.example/x'],
])('adds the customer’s hashed id to %s only if that is on the shop’s website', (url, expected) => {
  const service = NotificationService.instance();
  expect(service.appendHashedId(url)).toBe(expected);
  session.customer = undefined;
  expect(service.appendHashedId(url)).toBe(url);
});
