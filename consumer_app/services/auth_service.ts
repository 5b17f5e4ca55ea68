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
import { requestUnparsed } from './http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import { isInMaintenance } from './http/envelope_code';
import type { RuleService } from './rule_service';

const versionPage = 'content/mobile-app/app-privacy.html';
const { maintenance, oldVersion, unreachable } = strings.session;

/**
 * Manages the customer's session. Each base class adds one part: `BackEndUrls` builds URLs, `StoredSession` stores the
 * session, and `SignIn` signs customers in.
 */
export class AuthService extends SignIn {
  private static shared: AuthService | undefined;
  /** Loads content pages. Set at launch instead of imported here, because `RuleService` depends on this service. */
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
    const response = await this.postForm('forgotpassword', { customerEmail }).catch(
      () => undefined,
    );
    if (!response) return new ForgotPasswordState('hasNetworkFailure', unreachable);
    if (isInMaintenance(response)) return new ForgotPasswordState('hasNetworkFailure', maintenance);
    if (response.status !== 200) return new ForgotPasswordState('hasNetworkFailure');
    try {
      const { metaData } = Response.fromJson(JSON.parse(response.body));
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
    // Load this code on demand, since the launch doesn't need it.
    const { changeAtBackEnd } = await import('./http/changes');
    const signInOptions = { savePassword: this.biometricsEnabled };
    const outcome = await changeAtBackEnd(caller, 'post', path`customer/updatePassword`, {
      ...options,
      query: { oldPassword, newPassword },
      logRequestParams: false,
      // Offer no "Retry": if only the response was lost, the old password is no longer valid, and the back end would
      // refuse it.
      allowRetry: false,
      // After a lost response, sign in with the new password to check whether it is valid. Do so only in the last
      // check: too many failed sign-ins can lock the account.
      isApplied: async (isLast) =>
        isLast &&
        (await this.login(newPassword, undefined, undefined, signInOptions)).isAuthenticated,
    });
    if (outcome === 'done') await this.updatePassword(newPassword);
    return outcome;
  }

  async registerPushToken(token: string, caller: Caller): Promise<void> {
    await requestUnparsed(caller, 'post', path`push/register/FIRE`, {
      query: { pushTokenString: token },
      logRequestParams: false,
    });
  }

  async getCurrentVersion(): Promise<string> {
    return (await deviceInfo.packageInfo()).version;
  }

  /** Never throws. If the version can't be checked, the customer can continue to use the app. */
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
      console.log('The version check failed', error);
      return validation;
    }
  }
}
