import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

/** Never throws: a failing crash reporter must not break the app. */
export interface CrashReporter {
  log(line: string): void;
  recordError(error: unknown): void;
  setUserIdentifier(id: string): void;
}

function quietly(report: () => unknown): void {
  try {
    Promise.resolve(report()).catch(() => undefined);
  } catch {
    // There is nowhere left to report this error.
  }
}

export const crashReporter: CrashReporter = {
  log: (line) => quietly(() => log(getCrashlytics(), line)),
  recordError: (error) =>
    quietly(() =>
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))),
    ),
  setUserIdentifier: (id) => quietly(() => setUserId(getCrashlytics(), id)),
};
