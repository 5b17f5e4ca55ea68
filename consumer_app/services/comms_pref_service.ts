import type { Caller } from '../blocs/bloc_event_state_base';
import type { CommsPrefPost } from '../model/communication_preferences/comms_pref_post';
import { CommunicationPreferencesConfig } from '../model/communication_preferences/communication_preferences_config';
import { CommunicationPreferencesResponse } from '../model/communication_preferences/communication_preferences_response';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { preferencesTexts as texts } from '../strings/uk/account_texts';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';

type Options = ReportOptions;

/** Communication preferences: which messages the customer wants from the retailer. */
export class CommsPrefService {
  private static readonly shared = new CommsPrefService();

  static instance(): CommsPrefService {
    return this.shared;
  }

  fetchCommunicationPreferences(
    caller: Caller,
    options: Options = {},
  ): Promise<CommunicationPreferencesResponse | undefined> {
    return callBackEnd(caller, 'get', path`settings/communicationpreference/get`, {
      ...options,
      read: (data) => CommunicationPreferencesResponse.fromJson(data),
    });
  }

  /** Returns the groups of preferences that the app offers after an order. */
  fetchCommunicationPreferencesConfig(
    caller: Caller,
    options: Options = {},
  ): Promise<CommunicationPreferencesConfig | undefined> {
    return callBackEnd(caller, 'get', path`settings/communicationpreference/config`, {
      ...options,
      read: (data) => CommunicationPreferencesConfig.fromJson(object(data).config),
    });
  }

  /** Turns one type of message on or off for one channel, such as email. */
  toggle(
    { active, cpMethod, cpTypeName }: CommsPrefPost,
    caller: Caller,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`settings/communicationpreference/toggle`, {
      ...options,
      query: { cpTypeName, cpMethod, active: String(active) },
      fallbackMessage: texts.notToggled,
    });
  }

  /** Turns all types of messages on or off for all channels. */
  toggleAll(active: boolean, caller: Caller, options?: ChangeOptions): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`settings/communicationpreference/toggleall`, {
      ...options,
      query: { active: String(active) },
      fallbackMessage: texts.noneToggled,
    });
  }

  toggleGroup(
    preferences: readonly CommsPrefPost[],
    caller: Caller,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    const groupPath = path`settings/communicationpreference/togglegroup`;
    const change = { ...options, requiresResponseCode: false, body: preferences };
    return changeAtBackEnd(caller, 'post', groupPath, change);
  }
}
