/** Whether this version of the app is outdated. */
export interface VersionValidation {
  readonly minimumVersion?: string;
  readonly currentVersion?: string;
  readonly isOld: boolean;
  readonly updateMessage?: string;
  /** True if the customer can continue to use the outdated version. */
  readonly warnOnly: boolean;
}
