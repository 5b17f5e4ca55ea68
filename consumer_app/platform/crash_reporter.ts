import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

/** Never throws: a failing crash reporter must not break the app. */
export interface CrashReporter {
  log(line: string): void;
  recordError(error: unknown): void;
  setUserIdentifier(id: string): void;
}

function ignoreErrors(report: () => unknown): void {
  try {
    Promise.resolve(report()).catch(() => undefined);
  } catch {
    // There is nowhere left to report this error.
  }
}

export const crashReporter: CrashReporter = {
  log: (line) => ignoreErrors(() => log(getCrashlytics(), line)),
  recordError: (error) =>
    ignoreErrors(() =>
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))),
    ),
  setUserIdentifier: (id) => ignoreErrors(() => setUserId(getCrashlytics(), id)),
};
