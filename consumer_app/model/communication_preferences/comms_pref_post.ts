import type { CommunicationPreference } from './communication_preference';

/** A communication preference, in the form in which the app sends it. */
export interface CommsPrefPost {
  readonly cpTypeName: string | undefined;
  readonly cpMethod: string | undefined;
  readonly active: boolean;
}

export const commsPrefPost = (
  { communicationMethod, communicationPreferenceType }: CommunicationPreference,
  active: boolean,
): CommsPrefPost => ({
  cpTypeName: communicationPreferenceType?.name,
  cpMethod: communicationMethod?.name,
  active,
});
