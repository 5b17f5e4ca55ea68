/*
 * Runs `FindFriendsBloc` with a fake address book against a local shop, and checks which contacts
 * are looked up, listed and invited. The recorded `calls` show what left the device, the states
 * show what the page displays, and `reports` shows the prompts and errors. Looking up contacts
 * goes in batches, and the tests also interrupt it by a failure or by disposing of the bloc. The
 * last test searches the logs and analytics for email addresses.
 */
import { addressBook } from '../platform/address_book.fake';
import { crashReporter } from '../platform/crash_reporter.fake';
import { httpTraces } from '../platform/http_traces.fake';
import { noResponse } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { FindFriendsEventFetch, FindFriendsEventInvite } from './events/bloc_find_friends_event';
import { HeapEventTrack } from './events/bloc_heap_event';
import { FindFriendsBloc } from './find_friends_bloc';

/**
 * Serves both as a key of `responses` and as the start of a recorded call, which continues with
 * the query string.
 */
const match = 'POST buddy/findFriends/email';
const invite = 'POST buddy/inviteFriends/email';

/**
 * Gives each contact a distinct first address and one second address that they all share. The
 * capital letter shows whether addresses are handled regardless of case.
 */
const people = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    name: `Friend ${index}`,
    phones: [],
    emails: [`Friend${index}@mail.example`, 'second@mail.example'],
  }));

/** Returns the email addresses in each request. */
const sentAddresses = (calls: readonly string[]) =>
  calls
    .filter((call) => call.startsWith(match))
    .map((call) => new URLSearchParams(call.split('?')[1]).get('emailAddresses')!.split(', '));

// The tests share this fake, and one of them withdraws the permission.
beforeEach(() => addressBook.reset());

// The counts lie around the limit: no contacts means no request at all, 40 fill one batch, and 41
// need a second batch with a single address.
test.each([
  [0, []],
  [40, [40]],
  [41, [40, 1]],
])('sends %i email addresses in batches of at most 40: %j', async (count, sizes) => {
  const { calls } = await localShop();
  addressBook.contacts = [
    ...people(count),
    { name: 'Plumber', phones: ['01632 960001'], emails: [] },
  ];
  const states = await statesAfter(new FindFriendsBloc(), new FindFriendsEventFetch());
  expect(sentAddresses(calls).map(({ length }) => length)).toEqual(sizes);
  // Only the first address of a contact is looked up.
  expect(sentAddresses(calls).flat()).not.toContain('second@mail.example');
  // The plumber has no email address and so isn't listed either.
  expect(states.at(-1)?.found?.friends).toHaveLength(count);
});

test('finds the contacts who are customers of the shop, except the signed-in customer and people without a name', async () => {
  const { calls } = await localShop();
  const emails = [
    'emma.harding@example.com',
    'margaret.pell@example.com',
    'import66002@example.com',
    'ask her, or him@home',
    'barnaby.quill@post.test',
  ];
  // These contacts have no `name`, so those who aren't customers can't appear among `friends`,
  // which stays empty below.
  addressBook.contacts = emails.map((email) => ({ phones: [], emails: [email] }));
  const states = await statesAfter(new FindFriendsBloc(), new FindFriendsEventFetch());
  const { buddies = [], friends } = states.at(-1)?.found ?? {};
  expect(buddies.map(({ urlString }) => urlString)).toEqual(['margaret-pell']);
  expect(friends).toEqual([]);
  expect(sentAddresses(calls).flat()).not.toContain(emails[3]);
});

test('looks up no more contacts at the back end after a failed request, or after the page was closed', async () => {
  const { responses, calls, holdResponses, ownResponse, reports } = await localShop();
  addressBook.contacts = people(100);
  // 100 contacts would take three batches, of 40, 40 and 20. The call is recorded before it is
  // answered, so the length is 2 during the second request, and that one fails.
  responses[match] = (request) =>
    sentAddresses(calls).length === 2 ? noResponse() : ownResponse(request);
  const failed = await statesAfter(new FindFriendsBloc(), new FindFriendsEventFetch());
  // The result of the successful first batch is dropped too: `found` stays undefined.
  expect(failed.at(-1)).toMatchObject({ hasNetworkFailure: true, found: undefined });
  expect([sentAddresses(calls).length, reports.length]).toEqual([2, 1]);

  delete responses[match];
  const release = holdResponses(match);
  const bloc = new FindFriendsBloc();
  // Not awaited to the end, because the load can't finish while its response is held back.
  // `settled` gives the first request time to go out.
  bloc.emitEvent(new FindFriendsEventFetch());
  await settled();
  bloc.dispose();
  await release(0);
  // After the page was closed, "Retry" in an error dialog can still send an invitation.
  await statesAfter(bloc, new FindFriendsEventInvite('Friend0@mail.example'));
  // Two requests come from the failed load above and one from this load, which stops after its
  // first batch.
  expect(sentAddresses(calls)).toHaveLength(3);
  expect(calls.at(-1)).toContain(invite);
});

test('keeps the list of contacts when the customer cancels the password prompt for an invitation, and shows an error if the page was closed', async () => {
  const { reports } = await localShop({ [invite]: { status: 401 } });
  addressBook.contacts = people(2);
  const bloc = new FindFriendsBloc();
  await statesAfter(bloc, new FindFriendsEventFetch());
  const event = new FindFriendsEventInvite('friend0@mail.example');
  const states = await statesAfter(bloc, event);
  expect(states.at(-1)?.found?.friends).toHaveLength(2);
  // This is the prompt. Cancelling it adds no error while the page is open.
  expect(reports).toHaveLength(1);
  bloc.dispose();
  await statesAfter(bloc, event);
  const error = 'Your invite has not been sent.';
  // Skips the prompts of the two attempts. The error carries the same event, so that "Retry" can
  // send the invitation again.
  expect(reports.slice(2)).toMatchObject([{ error, request: { event } }]);
});

test('reads and sends no contacts without permission', async () => {
  const { calls } = await localShop();
  addressBook.access = false;
  const states = await statesAfter(new FindFriendsBloc(), new FindFriendsEventFetch());
  expect(states.at(-1)).toMatchObject({ hasPermission: false });
  expect(calls).toEqual([]);
});

test('sends an invitation once, even after a lost response, and logs no email address', async () => {
  // `jest.mocked` only changes the type. It relies on `console.log` being a mock already.
  const log = jest.mocked(console.log);
  const { responses, calls, ownResponse, reports, tracked } = await localShop();
  httpTraces.reset();
  addressBook.contacts = people(2);
  const bloc = new FindFriendsBloc();
  await statesAfter(bloc, new FindFriendsEventFetch());
  // The shop registers the invitation, but the app never learns of it.
  responses[invite] = async (request) => {
    await ownResponse(request);
    return noResponse();
  };
  const event = new FindFriendsEventInvite('Friend0@mail.example');
  // The first event isn't awaited, so the second arrives while the first is still in progress.
  bloc.emitEvent(event);
  const states = await statesAfter(bloc, event);
  expect(states.at(-1)).toMatchObject({ hasNetworkFailure: true, inviteSent: false });
  expect(calls.filter((call) => call.startsWith(invite))).toHaveLength(1);
  expect(reports.at(-1)).not.toHaveProperty('event', event);

  const found = (await statesAfter(bloc, new FindFriendsEventFetch())).at(-1)?.found;
  // Although its response was lost, the invitation counts, so the invited contact is no longer
  // offered.
  expect(found?.friends.map(({ name }) => name)).toEqual(['Friend 1']);

  responses[invite] = { status: 400, message: 'Nobody can write to Friend1@mail.example.' };
  await statesAfter(bloc, new FindFriendsEventInvite('Friend1@mail.example'));
  const properties = tracked.map((each) => each instanceof HeapEventTrack && each.properties?.());
  const { errors, lines } = crashReporter;
  // `JSON.stringify` turns an `Error` into `{}`, which would hide its message, so the errors are
  // converted to strings first.
  const logged = [log.mock.calls, properties, httpTraces.traces, lines, errors.map(String)];
  expect(properties).toContainEqual(expect.objectContaining({ error: 'Nobody can write to …' }));
  // Ignores case, so that an address which was converted to lower case is found as well.
  expect(JSON.stringify(logged)).not.toMatch(/friend\d@/i);
});
