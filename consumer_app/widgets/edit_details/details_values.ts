import type { CustomerDetailsForm } from '../../blocs/events/bloc_customer_details_event';
import { ValidationService } from '../../services/validation_service';
import { detailsTexts as texts } from '../../strings/uk/account_texts';

/** The values of the form. An empty value leaves the saved detail unchanged. */
export interface DetailsValues {
  readonly firstName: string;
  readonly lastName: string;
  readonly newEmail: string;
  readonly confirmation: string;
  readonly contactNumber: string;
  readonly contactMobile: string;
  readonly title: string;
  /** Format: 1990-01-01. */
  readonly birthday: string;
}

export const emptyTexts = {
  firstName: '',
  lastName: '',
  newEmail: '',
  confirmation: '',
  contactNumber: '',
  contactMobile: '',
};

const titles = ' ,Mr,Mrs,Ms,Miss,Dr,Prof,Rev,Lord,Lady,Other'.split(',');

/** Returns the titles to choose from, such as "Mr". Adds the customer's current title at the end if it is missing. */
export const titlesFor = (current: string): string[] =>
  titles.includes(current) ? titles : [...titles, current];

const validator = ValidationService.instance();

const checkEmail = (value: string) =>
  value.trim() === '' || validator.isEmail(value.trim()) ? undefined : texts.enterValidEmail;

const checkNumber = (message: string) => (value: string) =>
  value.trim() === '' || validator.isPhoneNumber(value) ? undefined : message;

export const detailsRules = {
  newEmail: checkEmail,
  confirmation: (value: string, { newEmail }: { newEmail: string }) => {
    if (newEmail.trim() === '' || value.trim() === '') return undefined;
    const isSame = validator.confirmValue(value.trim(), newEmail.trim());
    return checkEmail(value) ?? (isSame ? undefined : texts.emailsDoNotMatch);
  },
  contactNumber: checkNumber(texts.enterValidNumber),
  contactMobile: checkNumber(texts.enterValidMobile),
};

/** Returns the details to save. Where the customer has entered nothing, the back end's current value stays. */
export function detailsToSave(typed: DetailsValues): CustomerDetailsForm {
  const number = (text: string) => text.replace(/\s/g, '') || undefined;
  return {
    title: typed.title || undefined,
    firstName: typed.firstName.trim() || undefined,
    lastName: typed.lastName.trim() || undefined,
    newEmailAddress: typed.newEmail.trim() || undefined,
    birthday: typed.birthday,
    contactNumber: number(typed.contactNumber),
    contactMobile: number(typed.contactMobile),
  };
}
