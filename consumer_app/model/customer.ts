import { date, flag, int, jsonModel, text } from '../shared/json_model';
import type { Reader } from '../shared/json_model';

/** An old import wrote missing names as a word. */
const name: Reader<string> = (value) => text(value).replace(/^null$/i, '');

const spareTime = 11 * 3_600_000;

/**
 * A birthday arrives as midnight where the shop is. Phones know only today's rules of summer time, and for
 * somebody born in 1970, or abroad, would take that for the day before.
 */
const birthday: Reader<Date> = (value) => {
  const midday = new Date(date(value).getTime() + spareTime);
  return new Date(midday.getUTCFullYear(), midday.getUTCMonth(), midday.getUTCDate());
};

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
  birthday,
  hashedId: text,
  sorvin: flag,
  didAuthViaFacebook: flag,
  defaultStateCode: text,
}) {
  get fullName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }
}
