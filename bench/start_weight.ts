import { limits, measureStarts } from './start_up.ts';

// Checks how much JavaScript our app loads at launch, compared with the minimal app in `control/`. `npm test` runs
// this. Uses the smallest result of three launches: on a busy machine, code that is needed only later can load before
// the measurement ends.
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
