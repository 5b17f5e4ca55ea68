import type { Caller } from '../blocs/bloc_event_state_base';
import { SerialQueue } from '../shared/serial_queue';
import type { Customer } from '../model/customer';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { isCancelled, isFromPreviousCustomer } from '../shared/event_origin';
import { singleton } from '../shared/singletons';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import type { LocalValues } from './auth/stored_session';
import { CustomerService } from './customer_service';
import { DioService, RefusedUpload } from './dio_service';
import { FormatService } from './format_service';
import { silent } from './http/back_end_call';
import { readModifyWrite } from './http/read_modify_write';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import { HttpService } from './http_service';
import type { MediaFile } from './uploads/media_file';

/** The back end stores an unknown date of birth with this year. */
const unknownYear = 1900;

export function knownBirthday(): Date | undefined {
  const birthday = AuthService.instance().customer?.birthday;
  return birthday?.getFullYear() === unknownYear ? undefined : birthday;
}

interface ChangedDetails extends Omit<LocalValues, 'defaultStateCode' | 'emailAddress' | 'sorvin'> {
  newEmailAddress?: string;
}

const dayText = (date: Date | undefined) =>
  date && FormatService.instance().shortDateSubmission.format(date);

/**
 * Returns the request body: the customer's whole record, with the new values for the changed fields and the stored
 * values for all others.
 */
function bodyOf(latest: Customer, birthday: Date | undefined, values: ChangedDetails) {
  const date = birthday ?? latest.birthday;
  if (!date) throw new Error('There is no birthday to send');
  return {
    title: (values.title ?? latest.title) || ' ',
    firstName: values.firstName ?? latest.firstName,
    lastName: values.lastName ?? latest.lastName,
    emailAddress: latest.emailAddress,
    newEmailAddress: values.newEmailAddress ?? latest.emailAddress,
    contactNumber: values.contactNumber ?? latest.contactNumber ?? '0',
    contactMobile: (values.contactMobile ?? latest.contactMobile) || undefined,
    birthday: dayText(date),
  };
}

/**
 * True if `customer`, as loaded from the back end, has the details that were sent. Ignores differences in formatting.
 */
function isApplied(customer: Customer, sent: ReturnType<typeof bodyOf>): boolean {
  const textsOf = (record: typeof sent | Customer, emailAddress = '') =>
    [record.title, record.firstName, record.lastName, record.contactNumber, record.contactMobile]
      // Remove spaces. Also remove "0", which `bodyOf` sends if the customer has no phone number.
      .map((text = '') => text.replace(/\s|^0$/g, ''))
      .concat(emailAddress.toLowerCase())
      .join('\n');
  return (
    textsOf(customer, customer.emailAddress) === textsOf(sent, sent.newEmailAddress) &&
    dayText(customer.birthday) === sent.birthday
  );
}

/**
 * Saves the customer's details one change at a time. Each save sends the whole record, so concurrent saves would
 * overwrite each other's changes.
 */
const saveQueue = singleton('customer', () => new SerialQueue());

/** Saves the changed details, and updates the copy of the customer's record on the device. */
export const saveCustomerDetails = (
  birthday: Date | undefined,
  values: ChangedDetails,
  caller: Caller,
): Promise<ChangeOutcome> =>
  saveQueue().run(() =>
    readModifyWrite(
      (options) => CustomerService.instance().getCustomer(caller, options),
      (latest) => save(bodyOf(latest, birthday, values), birthday, caller),
    ),
  );

async function save(
  body: ReturnType<typeof bodyOf>,
  birthday: Date | undefined,
  caller: Caller,
): Promise<ChangeOutcome> {
  const auth = AuthService.instance();
  const service = CustomerService.instance();
  const isSameCustomer = createCustomerGuard();
  let loaded: Customer | undefined;
  const outcome = await changeAtBackEnd(caller, 'post', path`customer/details`, {
    requiresResponseCode: false,
    body,
    refusals: { 400: undefined, 405: undefined },
    // A phone can send the request twice. If the first one has changed the email address, the back end refuses the
    // second, which still contains the previous address.
    refusesDuplicates: true,
    async isApplied() {
      loaded = await service.getCustomer(caller, silent);
      return loaded && isApplied(loaded, body);
    },
  });
  if (outcome === 'givenUp') return outcome;
  // Load the changed record, unless `loaded` already contains the changes.
  if (outcome === 'done' && !(loaded && isApplied(loaded, body))) {
    loaded = await service.getCustomer(caller, silent);
  }
  // Another customer may have signed in. Don't change their record.
  if (!isSameCustomer()) return outcome;
  service.changes.recordChange();
  // Update the copy even after a lost response: the password prompt signs in with the copy's email address.
  if (loaded) await service.updateLocalCustomer(loaded);
  else if (outcome === 'done') {
    const { birthday: _, newEmailAddress, ...texts } = body;
    await auth.updateLocalValues(birthday, { ...texts, emailAddress: newEmailAddress });
  }
  return outcome;
}

/** Uploads profile photos one at a time, so that a slow upload doesn't replace a photo that was chosen later. */
const uploadQueue = singleton('customer', () => new SerialQueue());

/**
 * Returns true if the back end has accepted the new photo. Returns `undefined` if the customer has cancelled the
 * password prompt or signed out.
 */
export const uploadProfilePhoto = (
  photo: MediaFile,
  caller: Caller,
): Promise<boolean | undefined> => uploadQueue().run(() => uploadPhoto(photo, caller));

async function uploadPhoto(photo: MediaFile, caller: Caller): Promise<boolean | undefined> {
  if (isFromPreviousCustomer(caller.event) || isCancelled(caller.event)) return undefined;
  const http = HttpService.instance();
  const url = http.buildUrl(path`customer/upload_image`);
  const { authToken } = AuthService.instance();
  try {
    return await DioService.instance().uploadProfileImage(photo, url);
  } catch (error) {
    if (!(error instanceof RefusedUpload && error.status === 401)) throw error;
    http.resumeSlowChange(caller);
    const isRenewed = await http.renewSession(caller, authToken);
    return isRenewed ? uploadPhoto(photo, caller) : undefined;
  }
}
