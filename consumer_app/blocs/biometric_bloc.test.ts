import { biometrics } from '../platform/biometrics.fake';
import { scriptedBackEnd } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { BiometricBloc } from './biometric_bloc';
import { BiometricEventCheckStatus } from './events/bloc_biometric_event';

test('a fingerprint needs a password to stand for, which Facebook does not give', async () => {
  const signedIn = { data: { customer: { id: 7 }, token: 'token' } };
  const { session } = scriptedBackEnd({ 'POST login': signedIn, 'POST facebooklogin': signedIn });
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
