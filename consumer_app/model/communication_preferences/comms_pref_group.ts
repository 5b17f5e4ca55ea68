import type { CommunicationPreference } from './communication_preference';

/** Preferences that one switch turns on and off together. */
export class CommsPrefGroup {
  active = false;

  constructor(
    readonly friendlyName: string,
    readonly commsPreferences: readonly CommunicationPreference[],
  ) {}
}
