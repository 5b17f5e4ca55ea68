import { linkActionFor } from './link_action';
import type { LinkAction } from './link_action';

const website = 'https://www.tavirwines.example';
const offers = `${website}/offers`;
const blog = 'https://blog.example/1';
const appPath = (path: string) => `${website}/mobileapp/${path}`;
const redirect = (path: string) => `${website}/mobile/contentredirect.htm?path=${path}`;

const load: LinkAction = { type: 'load' };
const nothing: LinkAction = { type: 'nothing' };
const loadInstead = (url: string): LinkAction => ({ type: 'load instead', url });
const addToBasket = (redirectToCheckout: boolean): LinkAction => ({
  type: 'add',
  productId: 12345,
  redirectToCheckout,
});

test.each<[action: LinkAction, url: string, from: string | undefined]>([
  [load, `${website}/help`, undefined],
  [load, blog, offers],
  [loadInstead('https://blog.example/http%202'), 'http://blog.example/http 2', offers],

  [addToBasket(false), appPath('addtobasket/12345'), offers],
  [addToBasket(false), appPath('addToBasket/12345?from=mail'), undefined],
  [addToBasket(true), appPath('addtobasketcheckout/12345'), offers],
  [load, appPath('addtobasket/abc'), offers],
  [load, appPath('addtobasket'), offers],
  [load, `${website}/wines/addtobasket/12345`, offers],

  [loadInstead(blog), redirect(encodeURIComponent(blog)), offers],
  [loadInstead(blog), redirect('http://blog.example/1'), offers],
  [loadInstead(blog), redirect(blog).replace('redirect', '%72edirect'), undefined],
  [loadInstead(blog), redirect(blog).replace('mobile', '/mobile/'), undefined],
  [loadInstead(`${website}/terms`), redirect('/terms'), offers],
  [load, `${website}/mobile/contentredirect.htm`, offers],
  [nothing, redirect('javascript:alert(1)'), offers],
  [nothing, redirect('file:///etc/hosts'), offers],

  // Other sites can neither add to the basket, nor make the app resolve the shop's redirects.
  [load, appPath('addtobasket/12345'), blog],
  [load, 'https://blog.example/mobileapp/addtobasket/12345', offers],
  [load, 'https://www.tavirwines.example.evil.example/mobileapp/addtobasket/1', undefined],
  [load, 'https://www.tavirwines.example@evil.example/mobileapp/addtobasket/1', undefined],
  [load, redirect(blog), blog],
])('returns %j for a link to %s on the page %s', (action, url, from) => {
  expect(linkActionFor({ url, from })).toEqual(action);
});
