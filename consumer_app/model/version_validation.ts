/** What the back end says about the age of this app. */
export interface VersionValidation {
  readonly minimumVersion?: string;
  readonly currentVersion?: string;
  readonly isOld: boolean;
  readonly updateMessage?: string;
  /** Whether the customer may go on with the old app. */
  readonly warnOnly: boolean;
}
