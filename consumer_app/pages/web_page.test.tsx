import { act, render, screen } from '@testing-library/react-native';
import { urlLauncher } from '../platform/url_launcher.fake';
import { webView } from '../platform/web_view.fake';
import { linkedRoutes } from '../routes/linked_routes';
import { doubleTapWindow } from '../shared/double_taps';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const website = 'https://www.tavirwines.example';
const [garnacha, cava] = [20101, 20133];

async function openWebPage(url: string) {
  const shop = await localShop();
  await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
  await settle();
  webView.shown = [];
  await act(() => void rootNavigator.push(linkedRoutes.web, { url }));
  await settle();
  return shop;
}

afterEach(() => {
  endLifetime('customer');
  urlLauncher.reset();
});

test.each([
  ['www.tavirwines.example/help', [`${website}/help?hashedId=0000fb99a5e34949`]],
  [`${website}/mobile/contentredirect.htm?path=http://blog.example`, ['https://blog.example']],
  ['javascript:alert(1)', []],
])('follows redirects, and opens only web pages: %s opens %s', async (url, shown) => {
  await openWebPage(url);
  expect(webView.shown).toEqual(shown);
  expect(rootNavigator.topPage()?.name).toBe(shown.length > 0 ? 'web' : 'first');
});

test('shows the host of an external page in the app bar', async () => {
  await openWebPage(`${website}/offers`);
  expect(screen.getByRole('header')).toHaveTextContent('Web page');
  await act(() => webView.follow(`${website}.evil.example/login`));
  expect(screen.getByRole('header')).toHaveTextContent('www.tavirwines.example.evil.example');
});

test('opens the basket instead of a web page if the link adds a wine to the basket', async () => {
  await openWebPage(`${website}/mobileapp/addtobasket/${garnacha}`);
  expect(rootNavigator.topPage()?.name).toBe('basket');
  expect(screen.getByText(/Old Bush Garnacha/)).toBeOnTheScreen();
  await act(() => void rootNavigator.pop());
  await settle();
  expect(rootNavigator.topPage()?.name).toBe('first');
});

test('adds a wine once on a double tap on its link, and again on a later tap', async () => {
  const { calls } = await openWebPage(`${website}/offers`);
  const follow = (productId: number) =>
    act(() => webView.follow(`${website}/mobileapp/addtobasket/${productId}`));
  const additions = () => calls.filter((call) => call.startsWith('POST cart/add')).length;
  await follow(garnacha);
  await follow(garnacha);
  expect(additions()).toBe(1);
  await follow(cava);
  expect(additions()).toBe(2);
  await settle(doubleTapWindow);
  await follow(cava);
  expect(additions()).toBe(3);
  await settle();
});

test('opens no basket or checkout if the customer closes the web page while its link is adding a wine', async () => {
  const { holdResponses } = await openWebPage(`${website}/offers`);
  const release = holdResponses('POST cart/add');
  await act(() => webView.follow(`${website}/mobileapp/addtobasketcheckout/${garnacha}`));
  await settle();
  await act(() => void rootNavigator.pop());
  await settle();
  void release(0);
  await settle();
  expect(rootNavigator.topPage()?.name).toBe('first');
});

test('lets a web page start a phone call, but not add an invalid product or open a page of the app', async () => {
  const { calls } = await openWebPage(`${website}/offers`);
  await act(() => webView.follow(`${website}/mobileapp/addtobasket/1`));
  await settle();
  for (const link of ['tavirwines://basket', 'tel:02079460000']) webView.follow(link);
  expect(urlLauncher.opened).toEqual(['tel:02079460000']);
  expect(screen.getByText('It seems to be an invalid product.')).toBeOnTheScreen();
  expect(calls).toEqual(['POST cart/add?productId=1&quantity=1']);
  expect(webView.shown).toHaveLength(1);
});
