import { noResponse, scriptedBackEnd, unreachable } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { ForgotPasswordEventReset } from './events/bloc_forgot_password_event';
import { ForgotPasswordBloc } from './forgot_password_bloc';
import { ForgotPasswordState } from './states/bloc_forgot_password_state';

const maintenance = new ForgotPasswordState(
  'hasNetworkFailure',
  'Our servers are undergoing maintenance, please try again later.',
);

const outcomes: [string, ResponseOrHandler, ForgotPasswordState][] = [
  ['a sent e-mail', {}, new ForgotPasswordState('emailSent')],
  [
    'a refusal',
    { body: '{"metaData":{"responseCode":400}}' },
    new ForgotPasswordState('resetFailed'),
  ],
  ['an invalid response', { body: '<html>' }, new ForgotPasswordState('hasNetworkFailure')],
  ['maintenance', { status: 503 }, maintenance],
  [
    'maintenance, reported in the envelope',
    { body: '{"metaData":{"responseCode":503}}' },
    maintenance,
  ],
  ['a lost response', noResponse, new ForgotPasswordState('hasNetworkFailure', unreachable)],
];

test.each(outcomes)(
  'publishes the outcome of a request to reset the password: %s',
  async (_, response, outcome) => {
    scriptedBackEnd({ 'POST forgotpassword': response });
    const event = new ForgotPasswordEventReset('emma@example.com');
    const states = await statesAfter(new ForgotPasswordBloc(), event);
    expect(states).toEqual([new ForgotPasswordState('isFetching'), outcome]);
  },
);
