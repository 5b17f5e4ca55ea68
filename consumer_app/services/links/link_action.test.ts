import { linkActionFor } from './link_action';
import type { LinkAction } from './link_action';

const website = 'https://www.tavirwines.example';
const offers = `${website}/offers`;
const blog = 'https://blog.example/1';
const mobile = (path: string) => `${website}/mobileapp/${path}`;
const redirect = (path: string) => `${website}/mobile/contentredirect.htm?path=${path}`;

const load: LinkAction = { does: 'load' };
const nothing: LinkAction = { does: 'nothing' };
const instead = (url: string): LinkAction => ({ does: 'load instead', url });
const add = (redirectToCheckout: boolean): LinkAction => ({
  does: 'add',
  productId: 12345,
  redirectToCheckout,
});

test.each<[url: string, from: string | undefined, step: LinkAction]>([
  [`${website}/help`, undefined, load],
  [blog, offers, load],
  ['http://blog.example/http 2', offers, instead('https://blog.example/http%202')],

  [mobile('addtobasket/12345'), offers, add(false)],
  [mobile('addToBasket/12345?from=mail'), undefined, add(false)],
  [mobile('addtobasketcheckout/12345'), offers, add(true)],
  [mobile('addtobasket/abc'), offers, load],
  [mobile('addtobasket'), offers, load],
  [`${website}/wines/addtobasket/12345`, offers, load],

  [redirect(encodeURIComponent(blog)), offers, instead(blog)],
  [redirect('http://blog.example/1'), offers, instead(blog)],
  [redirect(blog).replace('redirect', '%72edirect'), undefined, instead(blog)],
  [redirect(blog).replace('mobile', '/mobile/'), undefined, instead(blog)],
  [redirect('/terms'), offers, instead(`${website}/terms`)],
  [`${website}/mobile/contentredirect.htm`, offers, load],
  [redirect('javascript:alert(1)'), offers, nothing],
  [redirect('file:///etc/hosts'), offers, nothing],

  // Other sites can neither add to the basket, nor use the shop's redirects.
  [mobile('addtobasket/12345'), blog, load],
  ['https://blog.example/mobileapp/addtobasket/12345', offers, load],
  ['https://www.tavirwines.example.evil.example/mobileapp/addtobasket/1', undefined, load],
  ['https://www.tavirwines.example@evil.example/mobileapp/addtobasket/1', undefined, load],
  [redirect(blog), blog, load],
])('decides how to handle a link to %s on the page %s', (url, from, step) => {
  expect(linkActionFor({ url, from })).toEqual(step);
});
