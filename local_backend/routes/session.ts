import type { CustomerState } from '../shop/customer_state.ts';
import { ok, refused, type BackendResponse, withHttpStatus } from '../server/backend_response.ts';
import { type Call, formOf, openRoute, route } from '../server/route.ts';
import type { Shop } from '../shop/shop.ts';

export const sessionRoutes = [
  openRoute('GET', '', () => ok()),

  openRoute('POST', 'login', ({ call, shop }) => {
    const form = formOf(call);
    const customer = shop.customerByEmail(form.get('customerEmail'));
    return customer && customer.password === form.get('password')
      ? signedIn(shop, customer, call)
      : refusedSignIn('Sorry, that email address and password don’t match.');
  }),

  openRoute('POST', 'facebooklogin', ({ call, shop }) => {
    const token = formOf(call).get('accessToken');
    const customer = shop.customers.find((each) => token && each.facebookToken === token);
    if (!customer) return refusedSignIn('Sorry, we could not login with this Facebook account');
    return signedIn(shop, customer, call);
  }),

  route('GET', 'refreshAccessToken', ({ call, customer, shop }) => signedIn(shop, customer, call)),

  openRoute('POST', 'forgotpassword', ({ call, shop }) =>
    shop.customerByEmail(formOf(call).get('customerEmail'))
      ? ok({}, 'We’ve sent you an email with a link to choose a new password.')
      : refusedSignIn('Sorry, we don’t know that email address.'),
  ),

  route('POST', 'customer/updatePassword', ({ query, customer }) => {
    const newPassword = query.get('newPassword') ?? '';
    if (query.get('oldPassword') !== customer.password) {
      return withHttpStatus(200, refused(299, 'Your current password isn’t right.'));
    }
    if (newPassword.length < 8) {
      return withHttpStatus(200, refused(299, 'Your new password needs at least 8 characters.'));
    }
    customer.password = newPassword;
    return ok({}, 'Your password has been changed.');
  }),

  route('POST', 'push/register/FIRE', () => ok()),
];

function signedIn(shop: Shop, customer: CustomerState, { headers }: Call): BackendResponse {
  const token = shop.startSession(customer);
  const response = ok({
    customer: customer.details,
    sorvinInWaiting: false,
    hasAddress: customer.addresses.length > 0,
    hasCard: customer.cards.length > 0,
    refreshToken: null,
    rememberMeToken: token,
    token,
  });
  // Like some real servers, don't replace a cookie while its session is valid. If the app wrongly sent cookies, the
  // next customer would get the previous customer's data, and tests would fail.
  if (shop.customerOf({ cookie: headers.cookie })) return response;
  return {
    ...response,
    headers: { ...response.headers, 'set-cookie': `session=${token}; Path=/` },
  };
}

/** Refuses a sign-in or a password reset. The HTTP status is 200: with a 401, the app would report a network error. */
function refusedSignIn(message: string): BackendResponse {
  return withHttpStatus(200, refused(900, message));
}
