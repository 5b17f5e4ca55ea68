import { reportError } from '../../shared/error_reporter';

let isLoading = false;

/** Loads the code of a sheet, then opens the sheet. Ignores further taps while the code of any sheet is loading. */
export function openSheetOnce<C>(load: () => Promise<C>, open: (code: C) => unknown): void {
  if (isLoading) return;
  isLoading = true;
  load()
    .finally(() => {
      isLoading = false;
    })
    .then(open)
    .catch(reportError);
}
