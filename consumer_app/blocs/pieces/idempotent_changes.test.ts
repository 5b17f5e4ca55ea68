import { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { callBackEnd, silent } from '../../services/http/back_end_call';
import { changeAtBackEnd } from '../../services/http/changes';
import { path } from '../../shared/url';
import { noResponse, scriptedBackEnd, someCaller } from '../../testing/back_end';
import { startSession } from '../../testing/session';
import { IdempotentChanges } from './idempotent_changes';

const change = 'POST bids/add';
const read = 'GET bids';

/** Makes a bid that the back end accepts, but whose response is lost. The returned function `bid` retries it. */
async function bidder() {
  const backEnd = scriptedBackEnd({ [read]: () => ({ data: bids }) });
  await startSession(backEnd.session, 'old');
  const changes = new IdempotentChanges<number>();
  let bids = 1;
  backEnd.responses[change] = () => {
    bids += 1;
    backEnd.responses[read] = noResponse;
    return noResponse();
  };
  const count = () =>
    callBackEnd(someCaller, 'get', path`bids`, { ...silent, read: (data) => Number(data) });
  const bid = () =>
    changes.apply({
      idempotencyKey: 'bid',
      caller: someCaller,
      before: bids,
      isApplied: async (before) => {
        const found = await count();
        return found === undefined ? undefined : found > before;
      },
      send: (changeOptions) => changeAtBackEnd(someCaller, 'post', path`bids/add`, changeOptions),
    });
  jest.useFakeTimers();
  const first = bid();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(await first).toBe('lost');
  jest.useRealTimers();
  return { ...backEnd, bid, bids: () => bids };
}

test("doesn't apply a change twice when the customer retries after a lost response", async () => {
  const { responses, bid, bids } = await bidder();
  responses[read] = () => ({ data: bids() });
  expect(await bid()).toBe('done');
  expect(bids()).toBe(2);
});

test('reports an unknown result if the customer cancels the password prompt during a retry', async () => {
  const { responses, bid, bids, reports } = await bidder();
  responses[read] = { status: 401 };
  reports.length = 0;
  expect(await bid()).toBe('lost');
  expect(reports).toEqual([
    expect.any(AuthenticationEventRequestReauth),
    expect.objectContaining({ error: expect.stringMatching('not clear yet whether') }),
  ]);
  expect(bids()).toBe(2);
});
