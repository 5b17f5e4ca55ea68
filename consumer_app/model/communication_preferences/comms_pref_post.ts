import type { CommunicationPreference } from './communication_preference';

/** One preference as the back end takes it. */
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
