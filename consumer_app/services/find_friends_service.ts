import type { Caller } from '../blocs/bloc_event_state_base';
import type { Buddy } from '../model/buddy';
import { FindFriendsResponse } from '../model/find_friends_response';
import { isNamed } from '../model/person_name';
import type { Friend } from '../model/friend';
import { addressBook } from '../platform/address_book';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import { reportIf } from './http/result';

export interface FoundFriends {
  /** Contacts who are customers, too. Includes those whom the signed-in customer already follows. */
  readonly buddies: readonly Buddy[];
  /** Contacts who aren't customers yet. They can be invited. */
  readonly friends: readonly Friend[];
}

const contactsPerRequest = 40;

/**
 * True for valid email addresses. Only these may leave the device: address books can have any text in an email field.
 */
const isEmail = (text: string) => /^[^\s,;@]+@[^\s,;@]+$/.test(text);

/** Makes email addresses comparable: phones and the back end may capitalise them differently. */
const lowerCased = (email = '') => email.toLowerCase();

/**
 * Finds other customers among the contacts on the device. Contacts are private: only their email addresses are sent.
 */
export class FindFriendsService {
  private static readonly shared = new FindFriendsService();

  static instance(): FindFriendsService {
    return this.shared;
  }

  /** True if the app may read the contacts. Prompts for this permission if the device requires that. */
  hasContactsPermission(): Promise<boolean> {
    return addressBook.isAllowed({ mayPrompt: true });
  }

  /**
   * Finds out which contacts are customers, with one request for every 40 contacts. Stops and returns `undefined` if
   * `isAwaited()` returns false or a request fails.
   */
  async findFriends(caller: Caller, isAwaited: () => boolean): Promise<FoundFriends | undefined> {
    const contacts = await findContacts();
    const buddies = new Map<string, Buddy>();
    const friends: Friend[] = [];
    for (let start = 0; start < contacts.length; start += contactsPerRequest) {
      if (!isAwaited()) return undefined;
      const batch = contacts.slice(start, start + contactsPerRequest);
      const response = await callBackEnd(caller, 'post', path`buddy/findFriends/email`, {
        query: { emailAddresses: batch.map(({ email }) => email).join(', ') },
        logRequestParams: false,
        onFailure: reportIf(isAwaited),
        read: (data) => FindFriendsResponse.fromJson(data),
      });
      if (!response) return undefined;
      const { alreadyBuddy = [], alreadyHere = [], notRegistered = [] } = response;
      for (const buddy of excludeInvalid([...alreadyHere, ...alreadyBuddy])) {
        buddies.set(buddy.urlString ?? '', buddy);
      }
      const strangers = new Set(notRegistered.map(lowerCased));
      friends.push(...batch.filter(({ email }) => strangers.has(lowerCased(email))));
    }
    return { buddies: [...buddies.values()], friends };
  }

  /** Sends an invitation by email. Offers no "Retry" after a lost response, since the email may have been sent. */
  invite(email: string, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/inviteFriends/email`, {
      requiresResponseCode: false,
      query: { destEmail: email },
      logRequestParams: false,
      allowRetry: false,
    });
  }

  /** Activates the customer's invitation link. Call this before the customer can share the link. */
  activateInviteUrl(caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/inviteFriends/copyInvite`);
  }
}

/** Returns each contact with their first valid email address. Leaves out contacts without one, and duplicates. */
async function findContacts(): Promise<Friend[]> {
  const found = new Map<string, Friend>();
  for (const { emails, name } of await addressBook.read()) {
    const email = emails.find(isEmail);
    const key = lowerCased(email);
    if (email !== undefined && !found.has(key)) found.set(key, { name: name ?? email, email });
  }
  return [...found.values()];
}

/** Leaves out the customer, and people without a name. */
function excludeInvalid(buddies: readonly (Buddy | undefined)[]): Buddy[] {
  const { urlString: ownUrlString } = AuthService.instance();
  return buddies.filter(
    (buddy) => buddy !== undefined && isNamed(buddy.name) && buddy.urlString !== ownUrlString,
  ) as Buddy[];
}
