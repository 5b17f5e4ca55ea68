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
  /** Members, to follow. */
  readonly buddies: readonly Buddy[];
  /** Those who are none, to invite. */
  readonly friends: readonly Friend[];
}

const addressesPerRequest = 40;

/** A field for addresses can hold anything. Of that nothing leaves the device. */
const isAddress = (text: string) => /^[^\s,;@]+@[^\s,;@]+$/.test(text);

/** Phones begin an address with a capital, and nobody else need keep it. */
const inSmallLetters = (address = '') => address.toLowerCase();

/** Finds the customer's contacts among the members. They are private: nothing but their addresses goes out. */
export class FindFriendsService {
  private static readonly shared = new FindFriendsService();

  static instance(): FindFriendsService {
    return this.shared;
  }

  /** Asks the customer where the device wants it. */
  hasContactsPermission(): Promise<boolean> {
    return addressBook.isAllowed({ mayAsk: true });
  }

  /**
   * Asks about a few contacts at a time, as long as somebody waits for the answer. Nothing comes back when one
   * of these requests fails.
   */
  async findFriends(caller: Caller, isAwaited: () => boolean): Promise<FoundFriends | undefined> {
    const contacts = await findContacts();
    const buddies = new Map<string, Buddy>();
    const friends: Friend[] = [];
    for (let start = 0; start < contacts.length; start += addressesPerRequest) {
      if (!isAwaited()) return undefined;
      const asked = contacts.slice(start, start + addressesPerRequest);
      const found = await callBackEnd(caller, 'post', path`buddy/findFriends/email`, {
        query: { emailAddresses: asked.map(({ email }) => email).join(', ') },
        logRequestParams: false,
        reportFailure: reportIf(isAwaited),
        read: (data) => FindFriendsResponse.fromJson(data),
      });
      if (!found) return undefined;
      const { alreadyBuddy = [], alreadyHere = [], notRegistered = [] } = found;
      for (const buddy of excludeInvalid([...alreadyHere, ...alreadyBuddy])) {
        buddies.set(buddy.urlString ?? '', buddy);
      }
      const strangers = new Set(notRegistered.map(inSmallLetters));
      friends.push(...asked.filter(({ email }) => strangers.has(inSmallLetters(email))));
    }
    return { buddies: [...buddies.values()], friends };
  }

  /** Without an answer the mail may be on its way, so only the customer sends it again. */
  invite(email: string, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/inviteFriends/email`, {
      needsConfirmation: false,
      query: { destEmail: email },
      logRequestParams: false,
      allowRetry: false,
    });
  }

  /** Whoever joins by the customer's link counts from now on. */
  activateInviteUrl(caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/inviteFriends/copyInvite`);
  }
}

/** Everybody with a mail address, by the first one. */
async function findContacts(): Promise<Friend[]> {
  const found = new Map<string, Friend>();
  for (const { emails, name } of await addressBook.read()) {
    const email = emails.find(isAddress);
    const key = inSmallLetters(email);
    if (email !== undefined && !found.has(key)) found.set(key, { name: name ?? email, email });
  }
  return [...found.values()];
}

/** Leaves out the customer, and whoever has no name to know them by. */
function excludeInvalid(buddies: readonly (Buddy | undefined)[]): Buddy[] {
  const { urlString: own } = AuthService.instance();
  return buddies.filter(
    (buddy) => buddy !== undefined && isNamed(buddy.name) && buddy.urlString !== own,
  ) as Buddy[];
}
