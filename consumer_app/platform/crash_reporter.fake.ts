import type { CrashReporter } from './crash_reporter';

interface CrashReporterFake extends CrashReporter {
  lines: string[];
  errors: unknown[];
  userIdentifier: string | undefined;
  reset(): void;
}

export const crashReporter: CrashReporterFake = {
  lines: [],
  errors: [],
  userIdentifier: undefined,
  log(line) {
    crashReporter.lines.push(line);
  },
  recordError(error) {
    crashReporter.errors.push(error);
  },
  setUserIdentifier(id) {
    crashReporter.userIdentifier = id;
  },
  reset() {
    crashReporter.lines = [];
    crashReporter.errors = [];
    crashReporter.userIdentifier = undefined;
  },
};
