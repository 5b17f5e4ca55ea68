import type { AuthService } from '../services/auth_service';
import type { ScriptedResponse } from './back_end';

export const emma = {
  id: 7,
  urlString: 'emma',
  firstName: 'Emma',
  lastName: 'Harding',
  emailAddress: 'emma@example.com',
  contactNumber: '01234 567890',
  hashedId: 'hashed',
};

/** The response when the test customer Emma signs in successfully. */
export const signedIn = (token: string): ScriptedResponse => ({ data: { customer: emma, token } });

/** The response to a wrong password. */
export const wrongPassword: ScriptedResponse = {
  body: '{"metaData":{"responseCode":900,"responseMessage":"Wrong password"}}',
};

/** Signs in the test customer Emma, without a request to the back end. */
export async function startSession(
  session: AuthService,
  token: string,
  password?: string,
): Promise<void> {
  const body = JSON.stringify({
    metaData: { responseCode: 200 },
    responseData: signedIn(token).data,
  });
  await session.handleAuthResponse({ status: 200, body }, undefined, undefined, { password });
}
