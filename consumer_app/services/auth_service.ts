import type { AppConfig } from '../app_config';
import type { Caller } from '../blocs/bloc_event_state_base';
import { ForgotPasswordState } from '../blocs/states/bloc_forgot_password_state';
import { Response } from '../model/response';
import type { VersionValidation } from '../model/version_validation';
import { deviceInfo } from '../platform/device_info';
import { platformHttpClient } from '../shared/http_client';
import type { HttpClient } from '../shared/http_client';
import { path } from '../shared/url';
import { strings } from './string_service';
import { SignIn } from './auth/sign_in';
import { currentVersionIsOld } from './auth/version_check';
import { requestBackEnd } from './http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import { isInMaintenance } from './http/envelope_code';
import type { RuleService } from './rule_service';

const versionPage = 'content/mobile-app/app-privacy.html';
const { maintenance, oldVersion, unreachable } = strings.session;

/**
 * The session service. It grew in layers, each on the one before: the back end's addresses, the stored
 * session, signing in, and here what a customer does with a session.
 */
export class AuthService extends SignIn {
  private static shared: AuthService | undefined;
  /** Handed in at start-up, since the content rules themselves stand on this service. */
  ruleService: RuleService | undefined;

  static create(config: AppConfig, client: HttpClient = platformHttpClient): AuthService {
    return (this.shared = new AuthService(config, client));
  }

  static instance(): AuthService {
    if (!this.shared) throw new Error('AuthService has not been created yet');
    return this.shared;
  }

  static currentVersionIsOld = currentVersionIsOld;

  async resetPassword(customerEmail: string): Promise<ForgotPasswordState> {
    const reply = await this.postForm('forgotpassword', { customerEmail }).catch(() => undefined);
    if (!reply) return new ForgotPasswordState('hasNetworkFailure', unreachable);
    if (isInMaintenance(reply)) return new ForgotPasswordState('hasNetworkFailure', maintenance);
    if (reply.status !== 200) return new ForgotPasswordState('hasNetworkFailure');
    try {
      const { metaData } = Response.fromJson(JSON.parse(reply.body));
      if (!metaData) return new ForgotPasswordState('hasNetworkFailure');
      return new ForgotPasswordState(metaData.responseCode === 200 ? 'emailSent' : 'resetFailed');
    } catch {
      return new ForgotPasswordState('hasNetworkFailure');
    }
  }

  async changePassword(
    oldPassword: string,
    newPassword: string,
    caller: Caller,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    // Somebody who only starts the app changes nothing.
    const { changeAtBackEnd } = await import('./http/changes');
    const keeping = { savePassword: this.biometricsEnabled };
    const outcome = await changeAtBackEnd(caller, 'post', path`customer/updatePassword`, {
      ...options,
      query: { oldPassword, newPassword },
      logRequestParams: false,
      // When only the answer was lost, the old password would be refused the second time.
      allowRetry: false,
      // The account can be locked by too many tries. The back end may have ended the session with the old password.
      isApplied: async (isLast) =>
        isLast && (await this.login(newPassword, undefined, undefined, keeping)).isAuthenticated,
    });
    if (outcome === 'done') await this.updatePassword(newPassword);
    return outcome;
  }

  async registerPushToken(token: string, caller: Caller): Promise<void> {
    await requestBackEnd(caller, 'post', path`push/register/FIRE`, {
      query: { pushTokenString: token },
      logRequestParams: false,
    });
  }

  async getCurrentVersion(): Promise<string> {
    return (await deviceInfo.packageInfo()).version;
  }

  /** Never fails: an app whose age cannot be told goes on. */
  async checkVersionIsValid(caller: Caller): Promise<VersionValidation> {
    let validation: VersionValidation = { isOld: false, warnOnly: true };
    try {
      const content = await this.ruleService?.fetchContentResponse(versionPage, caller);
      const minimumVersion = content?.stringAt('minimumVersion');
      if (!content || minimumVersion === undefined) return validation;
      validation = {
        ...validation,
        minimumVersion,
        updateMessage: content.stringAt('updateMessage') ?? oldVersion,
        warnOnly: (content.stringAt('warnOnly') ?? 'true') === 'true',
      };
      const currentVersion = await this.getCurrentVersion();
      const isOld = currentVersionIsOld(minimumVersion, currentVersion);
      return { ...validation, currentVersion, isOld };
    } catch (error) {
      console.log('The version check ended early', error);
      return validation;
    }
  }
}
