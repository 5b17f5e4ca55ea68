import { limits, measureStarts } from './start_up.ts';

// Runs in `npm test`, after our app and the minimal app in `control/` were built. Checks only how much JavaScript loads
// at launch, as times depend on the machine. The smallest of three starts counts: on a busy machine, code that is only
// needed later can load too early.
const { app, control } = await measureStarts(3);
const ratio = app.kilobytes / control.kilobytes;
if (!(ratio <= limits.weight)) {
  console.error(
    `The app loads ${app.kilobytes.toFixed(0)} KB of JavaScript before its first tab is painted: ` +
      `${ratio.toFixed(2)} times the ${control.kilobytes.toFixed(0)} KB of the control, a minimal app with the same data. ` +
      `The limit is ${limits.weight}. "Launch" in bench/README.md says what to load later.`,
  );
  process.exit(1);
}
