import { biometrics } from '../platform/biometrics.fake';
import { BiometricType } from '../services/biometric_service';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { wrongPassword, signedIn, startSession } from '../testing/session';
import { BiometricBloc } from './biometric_bloc';
import {
  BiometricEventAuthenticate,
  BiometricEventCheckStatus,
} from './events/bloc_biometric_event';

test('offers biometric sign-in after a sign-in by password, but not by Facebook', async () => {
  const { session } = scriptedBackEnd({
    'POST login': signedIn('token'),
    'POST facebooklogin': signedIn('token'),
  });
  biometrics.kinds = ['fingerprint'];

  const isPossible = async () => {
    const states = await statesAfter(new BiometricBloc(), new BiometricEventCheckStatus());
    return states.at(-1)?.biometricAuthPossible;
  };
  await session.login('Vineyard7!');
  expect(await isPossible()).toBe(true);
  await session.facebookLogin();
  expect(await isPossible()).toBe(false);
});

test('stores only a correct password for biometric sign-in, and updates it when the customer changes their password', async () => {
  const { responses, session } = scriptedBackEnd({ 'POST customer/updatePassword': {} });
  await startSession(session, 'token', 'Former7!');
  const confirm = async (password: string, response: ScriptedResponse) => {
    responses['POST login'] = response;
    const event = new BiometricEventAuthenticate(password, BiometricType.fingerprint);
    await statesAfter(new BiometricBloc(), event);
    return session.customerPassword;
  };
  expect(await confirm('Wrong7!', wrongPassword)).toBe('Former7!');
  expect(await confirm('Vineyard7!', signedIn('new'))).toBe('Vineyard7!');
  await session.changePassword('Vineyard7!', 'Garnacha8?', someCaller);
  expect(session.customerPassword).toBe('Garnacha8?');
});
