import { Customer } from '../../model/customer';
import { localIsoText, parseDateText } from '../../shared/date_text';

/** A stored session can only be restored if it has all of these entries. */
export const requiredEntries = [
  'accessToken',
  'accessTokenDate',
  'urlString',
  'firstName',
  'lastName',
  'emailAddress',
  'birthday',
  'contactNumber',
  'didAuthViaFacebook',
  'hashedId',
  'id',
  'wallPostOrder',
  'biometrics',
  'password',
] as const;

const optionalEntries = [
  'title',
  'contactMobile',
  'stateCode',
  'staffType',
  'apiHostUrl',
  'sorvin',
] as const;

export type SessionEntry = (typeof requiredEntries | typeof optionalEntries)[number];

export const sessionEntries: readonly SessionEntry[] = [...requiredEntries, ...optionalEntries];

export type SessionValues = Partial<Record<SessionEntry, string | undefined>>;

/** The date of birth to store if the customer's own is unknown. The checkout then prompts for the date. */
const noBirthday = new Date(1900, 0, 1);

/** Converts a customer to entries of the stored session. Leaves out `stateCode`, which another request loads. */
export const entriesOfCustomer = (customer: Customer): SessionValues => ({
  title: customer.title,
  firstName: customer.firstName,
  lastName: customer.lastName,
  emailAddress: customer.emailAddress,
  birthday: localIsoText(customer.birthday ?? noBirthday),
  contactNumber: customer.contactNumber,
  contactMobile: customer.contactMobile,
  staffType: customer.staffType,
  sorvin: String(customer.sorvin ?? null),
  hashedId: customer.hashedId,
  id: customer.id?.toString(),
  urlString: customer.urlString,
});

/**
 * Creates a customer from the entries of the stored session. Only `id`, `status` and `didAuthViaFacebook` are from
 * `base`.
 */
export function customerOfEntries(
  entries: { get(name: SessionEntry): string | undefined },
  base: Pick<Customer, 'id' | 'status' | 'didAuthViaFacebook'>,
): Customer {
  const sorvin = entries.get('sorvin');
  return new Customer({
    id: base.id,
    status: base.status,
    didAuthViaFacebook: base.didAuthViaFacebook,
    title: entries.get('title'),
    firstName: entries.get('firstName'),
    lastName: entries.get('lastName'),
    emailAddress: entries.get('emailAddress'),
    contactNumber: entries.get('contactNumber'),
    contactMobile: entries.get('contactMobile'),
    staffType: entries.get('staffType'),
    urlString: entries.get('urlString'),
    hashedId: entries.get('hashedId'),
    birthday: parseDateText(entries.get('birthday')),
    defaultStateCode: entries.get('stateCode'),
    sorvin: sorvin === undefined ? undefined : sorvin === 'true',
  });
}
