import { urlLauncher } from '../../platform/url_launcher.fake';
import { settled } from '../../testing/bloc_states';
import { canOpenInWebView } from './can_open_in_web_view';

afterEach(() => urlLauncher.reset());

const basket = 'tavirwines://home?pushPath=mobileapp/addtobasket/12345';
const bankIntent = (settings: string) =>
  `intent://check/77?a=1#Intent;package=bank;${settings};end`;
const fallbackUrl = 'S.browser_fallback_url=https%3A%2F%2Fstore.example%2Fbank';

test.each<[url: string, opened: string[], canOpenInWebView?: boolean]>([
  ['https://bank.example/check', [], true],
  ['about:blank', [], true],
  ['javascript:alert(1)', []],
  ['content://contacts/people', []],
  ['tel:02079460000', ['tel:02079460000']],

  [bankIntent('scheme=bank'), ['bank://check/77?a=1']],
  [bankIntent(`scheme=bank;${fallbackUrl}`), ['bank://check/77?a=1']],
  [bankIntent(`scheme=other;${fallbackUrl}`), ['https://store.example/bank']],
  [bankIntent(fallbackUrl), ['https://store.example/bank']],
  [bankIntent('S.browser_fallback_url=javascript:alert(1)'), []],
  ['intent://check', []],

  // Blocks links from web pages into this app.
  [basket, []],
  [basket.replace('tavir', 'TAVIR'), []],
  ['fb123://authorize#access_token=stolen', []],
  ['intent://home?pushPath=x#Intent;scheme=tavirwines;end', []],
])(
  'loads %s in the web view, opens it in another app, or blocks it',
  async (url, opened, expected = false) => {
    urlLauncher.accepts = (each) => !/^(other|intent):/.test(each);
    expect(canOpenInWebView(url)).toBe(expected);
    await settled();
    expect(urlLauncher.opened).toEqual(opened);
  },
);
