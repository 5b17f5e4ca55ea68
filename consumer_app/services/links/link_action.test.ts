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

test.each<[url: string, from: string | undefined, step: LinkAction]>([
  [`${website}/help`, undefined, load],
  [blog, offers, load],
  ['http://blog.example/http 2', offers, loadInstead('https://blog.example/http%202')],

  [appPath('addtobasket/12345'), offers, addToBasket(false)],
  [appPath('addToBasket/12345?from=mail'), undefined, addToBasket(false)],
  [appPath('addtobasketcheckout/12345'), offers, addToBasket(true)],
  [appPath('addtobasket/abc'), offers, load],
  [appPath('addtobasket'), offers, load],
  [`${website}/wines/addtobasket/12345`, offers, load],

  [redirect(encodeURIComponent(blog)), offers, loadInstead(blog)],
  [redirect('http://blog.example/1'), offers, loadInstead(blog)],
  [redirect(blog).replace('redirect', '%72edirect'), undefined, loadInstead(blog)],
  [redirect(blog).replace('mobile', '/mobile/'), undefined, loadInstead(blog)],
  [redirect('/terms'), offers, loadInstead(`${website}/terms`)],
  [`${website}/mobile/contentredirect.htm`, offers, load],
  [redirect('javascript:alert(1)'), offers, nothing],
  [redirect('file:///etc/hosts'), offers, nothing],

  // Other sites can neither add to the basket, nor make the app resolve the shop's redirects.
  [appPath('addtobasket/12345'), blog, load],
  ['https://blog.example/mobileapp/addtobasket/12345', offers, load],
  ['https://www.tavirwines.example.evil.example/mobileapp/addtobasket/1', undefined, load],
  ['https://www.tavirwines.example@evil.example/mobileapp/addtobasket/1', undefined, load],
  [redirect(blog), blog, load],
])('decides how to handle a link to %s on the page %s', (url, from, action) => {
  expect(linkActionFor({ url, from })).toEqual(action);
});
