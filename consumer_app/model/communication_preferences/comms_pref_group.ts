import type { CommunicationPreference } from './communication_preference';

/** Preferences that one switch turns on and off together. */
export class CommsPrefGroup {
  /** What the switch shows … */
  active = false;
  /** … and what the back end has. */
  savedActive = false;

  constructor(
    readonly friendlyName: string,
    readonly commsPreferences: readonly CommunicationPreference[],
  ) {}
}
