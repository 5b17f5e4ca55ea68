import { ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import { bornOn } from '../shop/seed/customer.ts';

export const accountRoutes = [
  route('GET', 'customer/details', ({ customer }) => ok({ customer: customer.details })),

  route('POST', 'customer/details', ({ call, shop, customer }) => {
    const form = jsonOf(call);
    const text = (name: string) => (typeof form[name] === 'string' ? form[name].trim() : '');
    // Returns the stored value if the request lacks the field, and `null` if the customer has emptied the field.
    const valueToStore = (name: 'title' | 'contactNumber' | 'contactMobile') =>
      form[name] === undefined ? customer.details[name] : text(name) || null;

    const firstName = text('firstName');
    const lastName = text('lastName');
    const emailAddress = text('newEmailAddress') || customer.details.emailAddress;
    const birthday = parseBirthday(text('birthday'));
    // Refuse a resent request to change the email address. It still contains the previous address, which the first
    // request has already replaced.
    if (text('emailAddress') !== customer.details.emailAddress) {
      return refused(405, 'Your email address is another one by now.');
    }
    if (!firstName || !lastName) return refused(405, 'Please enter your first and last name.');
    if (!/^\S+@\S+\.\S+$/.test(emailAddress)) {
      return refused(405, 'Please enter a full email address.');
    }
    if ((shop.customerByEmail(emailAddress) ?? customer) !== customer) {
      return refused(405, 'That email address belongs to another account.');
    }
    if (birthday === undefined) return refused(405, 'Please enter a real date of birth.');

    Object.assign(customer.details, {
      title: valueToStore('title'),
      firstName,
      lastName,
      emailAddress,
      contactNumber: valueToStore('contactNumber'),
      contactMobile: valueToStore('contactMobile'),
      birthday,
    });
    return ok({}, 'Your details have been saved.');
  }),

  route('GET', 'v1/customers/{id}', ({ params, customer }) =>
    params.id === String(customer.details.id)
      ? ok({
          id: customer.details.id,
          defaultState: {
            stateCode: customer.details.defaultStateCode,
            stateName: 'United Kingdom',
          },
        })
      : refused(404, 'There is no such customer.'),
  ),

  route('GET', 'buddy/connect/status', ({ customer }) =>
    ok({ facebookConnected: customer.facebookToken !== undefined }),
  ),

  route('POST', 'buddy/connect/facebook', ({ query, shop, customer }) => {
    const token = query.get('accessToken');
    if (!token) return refused(400, 'Facebook has not let you in.');
    const owner = shop.customers.find(({ facebookToken }) => facebookToken === token) ?? customer;
    if (owner !== customer) {
      return refused(409, 'That Facebook account is linked to another account.');
    }
    customer.facebookToken = token;
    return ok();
  }),

  route('POST', 'buddy/disconnect/facebook', ({ customer }) => {
    customer.facebookToken = undefined;
    return ok();
  }),

  route('GET', 'customer/account/balance', ({ customer }) =>
    ok({ accountBalance: customer.accountBalance, voucherBalance: customer.voucherBalance }),
  ),
];

/** Parses a date such as "31/12/1990". Returns `undefined` if there is no such day. */
function parseBirthday(text: string): number | undefined {
  const [, day = '', month = '', year = ''] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text) ?? [];
  const date = new Date(`${year}-${month}-${day}T12:00:00Z`);
  const isReal = !Number.isNaN(date.getTime()) && date.getUTCDate() === Number(day);
  return isReal ? bornOn(Number(year), Number(month), Number(day)) : undefined;
}
