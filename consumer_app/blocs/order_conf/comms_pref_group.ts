import type { CommunicationPreference } from '../../model/communication_preferences/communication_preference';
import type { CommunicationPreferencesResponse } from '../../model/communication_preferences/communication_preferences_response';
import { commsPrefPost } from '../../model/communication_preferences/comms_pref_post';
import { CommsPrefService } from '../../services/comms_pref_service';
import { silent } from '../../services/http/back_end_call';
import { OptimisticValue } from '../pieces/optimistic_value';
import { definedItems } from '../../shared/defined_items';

type TypeNames = readonly (string | undefined)[];

/** Several message preferences that one toggle turns on and off together. */
export class CommsPrefGroup extends OptimisticValue {
  /** Returns the customer's preferences for `typeNames` as one group, or `undefined` if there are none. */
  static find(
    response: CommunicationPreferencesResponse | undefined,
    friendlyName = '',
    typeNames: TypeNames = [],
  ): CommsPrefGroup | undefined {
    const preferences = preferencesOf(response, typeNames);
    if (preferences.length === 0) return undefined;
    return new CommsPrefGroup(friendlyName, preferences, typeNames);
  }

  private constructor(
    readonly friendlyName: string,
    readonly commsPreferences: readonly CommunicationPreference[],
    typeNames: TypeNames,
  ) {
    super(false, {
      save: (active, caller, changeOptions) => {
        const preferences = commsPreferences.map((each) => commsPrefPost(each, active));
        return CommsPrefService.instance().toggleGroup(preferences, caller, changeOptions);
      },
      read: async (caller) => {
        const service = CommsPrefService.instance();
        const response = await service.fetchCommunicationPreferences(caller, silent);
        return response && preferencesOf(response, typeNames).every(({ active }) => active);
      },
    });
  }
}

function preferencesOf(
  response: CommunicationPreferencesResponse | undefined,
  typeNames: TypeNames,
): CommunicationPreference[] {
  return (response?.communicationPreferences ?? []).flatMap((row) => {
    const preferences = definedItems(row);
    const name = preferences[0]?.communicationPreferenceType?.name;
    return name !== undefined && typeNames.includes(name) ? preferences : [];
  });
}
