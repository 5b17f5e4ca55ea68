import { Listeners } from '../../../shared/listeners';

let top: number | undefined;
const listeners = new Listeners<void>();

/** Where the message begins that covers the lower end of the window; nothing while there is none. */
export const snackBarPosition = {
  top: () => top,
  follow: listeners.add,

  moveTo(next: number | undefined): void {
    top = next;
    listeners.notify();
  },
};
