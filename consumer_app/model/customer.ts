import { date, flag, int, jsonModel, text } from '../shared/json_model';
import type { Reader } from '../shared/json_model';

/** An old import wrote missing names as a word. */
const name: Reader<string> = (value) => text(value).replace(/^null$/i, '');

export class Customer extends jsonModel({
  id: int,
  title: text,
  urlString: text,
  firstName: name,
  lastName: name,
  emailAddress: text,
  contactNumber: text,
  contactMobile: text,
  staffType: text,
  status: text,
  birthday: date,
  hashedId: text,
  sorvin: flag,
  didAuthViaFacebook: flag,
  defaultStateCode: text,
}) {
  get fullName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }
}
