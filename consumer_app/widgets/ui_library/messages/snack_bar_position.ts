import { Listeners } from '../../../shared/listeners';

let top: number | undefined;
const listeners = new Listeners<void>();

/** The position of the visible snack bar's top edge in the window. `undefined` if there is no snack bar. */
export const snackBarPosition = {
  top: () => top,
  subscribe: listeners.add,

  moveTo(next: number | undefined): void {
    top = next;
    listeners.notify();
  },
};
