import { reportError } from '../../shared/error_reporter';

let isLoading = false;

/** Opens a sheet whose code is loaded with it. A tap while the code is on its way opens no other one. */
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
