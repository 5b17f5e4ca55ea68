import type { BlocEvent } from '../../blocs/bloc_event_state_base';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import { path } from '../../shared/url';
import { scriptedBackEnd, someCaller } from '../../testing/back_end';
import { callBackEnd, silent } from './back_end_call';

const read = (data: unknown) => Number((data as { count: number }).count);

test('prompts for the password after a 401 if `allowReauthCancel` is true, even if `onFailure` does nothing', async () => {
  const { reports } = scriptedBackEnd({ 'POST wall': { status: 401 } });
  const options = { ...silent, allowReauthCancel: true, read };
  expect(await callBackEnd(someCaller, 'post', path`wall`, options)).toBeUndefined();
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
});

test.each([
  ['an error if the page is open', true, 1],
  ['no error after the page was closed', false, 0],
])('logs a response that cannot be parsed, and shows %s', async (_, isOpen, count) => {
  const { reports, tracked } = scriptedBackEnd({ 'GET wall': { body: '<html>' } });
  const bloc = { emitEvent: () => {}, canHandle: () => isOpen };
  const caller = { event: {} as BlocEvent, bloc };
  expect(await callBackEnd(caller, 'get', path`wall`, { read })).toBeUndefined();
  expect([reports.length, tracked.length]).toEqual([count, 1]);
});
