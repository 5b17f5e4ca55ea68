import { date, flag, int, jsonModel, text } from '../shared/json_model';
import type { Reader } from '../shared/json_model';

/** Removes the text "null", which an old import has stored for missing names. */
const name: Reader<string> = (value) => text(value).replace(/^null$/i, '');

const timeZoneMargin = 11 * 3_600_000;

/**
 * Parses a birthday. The back end sends midnight in the shop's time zone, which can be the previous day in UTC. So this
 * adds 11 hours, and takes the date in UTC.
 */
const birthday: Reader<Date> = (value) => {
  const midday = new Date(date(value).getTime() + timeZoneMargin);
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
  /** True for members, whom the shop calls Sorvins. They pay the `sorvinPrice` of products. */
  sorvin: flag,
  didAuthViaFacebook: flag,
  defaultStateCode: text,
}) {
  get fullName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }
}
