import { ContactToInvite } from '../model/contact_to_invite';
import { addressBook } from '../platform/address_book';
import { FindFriendsService } from '../services/find_friends_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  InviteFriendsEventActivateInviteUrl,
  InviteFriendsEventGetFriends,
} from './events/bloc_invite_friends_event';
import type { InviteFriendsEvent } from './events/bloc_invite_friends_event';
import { InviteFriendsState } from './states/bloc_invite_friends_state';

/**
 * Reads the device's contacts, and activates the customer's invitation link. Both can run at the same time, so neither
 * may reset the fields of the state that belong to the other.
 */
export class InviteFriendsBloc extends BlocEventStateBase<InviteFriendsEvent, InviteFriendsState> {
  private readonly values: Partial<InviteFriendsState> = {};
  private contacts: readonly ContactToInvite[] | undefined;
  private query = '';
  private latestSearch: { query: string; contacts: readonly ContactToInvite[] | undefined } = {
    query: '',
    contacts: undefined,
  };

  /** Stores the device's contacts, and returns the state that shows them. */
  showContacts(contacts: readonly ContactToInvite[]): InviteFriendsState {
    this.contacts = contacts;
    this.latestSearch = { query: '', contacts };
    return this.createState({ loading: false, hasPermission: true, contacts: this.search() });
  }

  protected async *eventHandler(event: InviteFriendsEvent): AsyncGenerator<InviteFriendsState> {
    if (event instanceof InviteFriendsEventGetFriends) yield* this.readContacts();
    else if (event instanceof InviteFriendsEventActivateInviteUrl) yield* this.activate(event);
    else {
      this.query = event.query.toLowerCase();
      yield this.createState({ contacts: this.search() });
    }
  }

  /** Leaves `contacts` as it is if reading has failed: an empty list would mean an empty address book. */
  protected override failureState(event: InviteFriendsEvent): InviteFriendsState {
    return this.createState(
      event instanceof InviteFriendsEventActivateInviteUrl
        ? { isFetching: false, hasNetworkFailure: true }
        : { loading: false },
    );
  }

  private async *readContacts(): AsyncGenerator<InviteFriendsState> {
    yield this.createState({ loading: true });
    if (!(await FindFriendsService.instance().hasContactsPermission())) {
      yield this.createState({ loading: false, hasPermission: false });
      return;
    }
    const contacts = await addressBook.read();
    yield this.showContacts(
      contacts
        .filter(({ phones }) => phones.length > 0)
        .map((contact, index) => new ContactToInvite(index, contact)),
    );
  }

  private async *activate(event: InviteFriendsEvent): AsyncGenerator<InviteFriendsState> {
    yield this.createState({ isFetching: true, hasNetworkFailure: false });
    const caller = { event, bloc: this };
    const outcome = await FindFriendsService.instance().activateInviteUrl(caller);
    yield this.createState({ isFetching: false, hasNetworkFailure: outcome !== 'done' });
  }

  private search(): readonly ContactToInvite[] | undefined {
    const { contacts, query } = this;
    // If the customer has only added characters to the previous query, search just its results.
    const candidates = query.startsWith(this.latestSearch.query)
      ? this.latestSearch.contacts
      : contacts;
    this.latestSearch = {
      query,
      contacts: candidates?.filter((contact) => contact.matches(query)),
    };
    return this.latestSearch.contacts;
  }

  private createState(changes: Partial<InviteFriendsState>): InviteFriendsState {
    return new InviteFriendsState(Object.assign(this.values, changes));
  }
}
