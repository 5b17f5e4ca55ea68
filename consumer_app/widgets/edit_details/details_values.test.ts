import { CustomerDetailsBloc } from '../../blocs/customer_details_bloc';
import { CustomerDetailsEventUpdate } from '../../blocs/events/bloc_customer_details_event';
import { statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { detailsRules, detailsToSave, emptyTexts, titlesFor } from './details_values';
import type { DetailsValues } from './details_values';

const emptyForm: DetailsValues = { ...emptyTexts, title: '', birthday: '' };

const emma = {
  title: 'Ms',
  firstName: 'Emma',
  lastName: 'Harding',
  emailAddress: 'emma.harding@example.com',
  newEmailAddress: 'emma.harding@example.com',
  contactNumber: '01632 960217',
  contactMobile: '07700 900142',
  birthday: '17/05/1984',
};

test.each<[string, Partial<DetailsValues>, Partial<typeof emma>]>([
  ['nothing', {}, {}],
  [
    'names with spaces around them',
    { firstName: ' Emily ', lastName: '  ' },
    { firstName: 'Emily' },
  ],
  ['no title', { title: ' ' }, { title: ' ' }],
  [
    'another title and birthday',
    { title: 'Dr', birthday: '1970-03-14' },
    { title: 'Dr', birthday: '14/03/1970' },
  ],
  [
    'an email address with the space that keyboards add after it',
    { newEmail: 'em@example.com ', confirmation: 'em@example.com' },
    { newEmailAddress: 'em@example.com' },
  ],
  [
    'phone numbers with spaces',
    { contactNumber: '01632 960 999', contactMobile: '+44 7700 900143' },
    { contactNumber: '01632960999', contactMobile: '+447700900143' },
  ],
  [
    'a first name, although their saved details are incomplete',
    { firstName: 'Dan', birthday: '1990-01-01' },
    {
      title: 'Mr',
      firstName: 'Dan',
      lastName: 'Okafor',
      emailAddress: 'daniel.okafor@example.com',
      newEmailAddress: 'daniel.okafor@example.com',
      contactNumber: '01632 960903',
      contactMobile: undefined as never,
      birthday: '01/01/1990',
    },
  ],
])('keeps all other saved details if the customer enters %s', async (_, typed, changes) => {
  const { emailAddress = emma.emailAddress } = changes;
  const { responses, ownResponse } = await localShop({}, { emailAddress });
  let sent: unknown;
  responses['POST customer/details'] = (request) => {
    sent = JSON.parse(String(request.body));
    return ownResponse(request);
  };
  const form = detailsToSave({ ...emptyForm, ...typed });
  const states = await statesAfter(new CustomerDetailsBloc(), new CustomerDetailsEventUpdate(form));
  expect(states.at(-1)).toMatchObject({ detailsUpdated: true });
  expect(sent).toEqual({ ...emma, ...changes });
});

const { confirmation, contactMobile, contactNumber, newEmail } = detailsRules;

test.each([
  [newEmail('em@example'), 'Enter a valid email address'],
  [newEmail('em@example.com '), undefined],
  [confirmation('Em@example.com', { newEmail: 'em@example.com' }), 'Email addresses do not match'],
  [confirmation('em', { newEmail: 'em@example.com' }), 'Enter a valid email address'],
  [confirmation('em', { newEmail: '' }), undefined],
  [confirmation('', { newEmail: 'em@example.com' }), undefined],
  [contactNumber('01632 960217'), undefined],
  [contactNumber('01632-960217'), 'Enter a valid telephone number'],
  [contactMobile('(07700) 900142'), 'Enter a valid mobile number'],
])(
  'returns an error only if a phone number or email address is invalid, or if the two email addresses differ (row %#)',
  (error, expected) => expect(error).toBe(expected),
);

test("adds the customer's current title, such as Captain, to the list of titles only if the list lacks it", () => {
  expect(titlesFor('Captain').at(-1)).toBe('Captain');
  expect(titlesFor(' ').filter((title) => title === ' ')).toHaveLength(1);
});
