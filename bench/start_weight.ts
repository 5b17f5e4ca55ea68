import { limits, measureStarts } from './start_up.ts';

// A part of `npm test`, which has built both programs. Times depend on the machine, so only JavaScript counts. The
// least of three starts does: on a busy machine, code that is to come after the first pictures can come before them.
const { app, control } = await measureStarts(3);
const ratio = app.kilobytes / control.kilobytes;
if (!(ratio <= limits.weight)) {
  console.error(
    `The app loads ${app.kilobytes.toFixed(0)} KB of JavaScript before its first tab is there: ` +
      `${ratio.toFixed(2)} times the ${control.kilobytes.toFixed(0)} KB of a bare app with the same data. ` +
      `The limit is ${limits.weight}. "Start-up" in bench/README.md says what belongs into the start.`,
  );
  process.exit(1);
}
