import type { CrashReporter } from './crash_reporter';

export const crashReporter: CrashReporter = {
  log() {},
  recordError() {},
  setUserIdentifier() {},
};
