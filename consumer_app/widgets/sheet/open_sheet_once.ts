import { reportError } from '../../shared/error_reporter';
import { tappingTime } from '../../shared/tapping_time';

let freeAt = 0;

/**
 * Opens a sheet whose code is loaded with it. The second of two quick taps opens no other one, and neither does a
 * tap while the code is on its way.
 */
export function openSheetOnce<C>(load: () => Promise<C>, open: (code: C) => unknown): void {
  if (Date.now() < freeAt) return;
  freeAt = Infinity;
  load()
    .finally(() => {
      freeAt = Date.now() + tappingTime;
    })
    .then(open)
    .catch(reportError);
}
