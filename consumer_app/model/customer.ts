import { date, flag, int, jsonModel, text } from '../shared/json_model';

export class Customer extends jsonModel({
  id: int,
  title: text,
  urlString: text,
  firstName: text,
  lastName: text,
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
    return `${this.firstName} ${this.lastName}`;
  }
}
