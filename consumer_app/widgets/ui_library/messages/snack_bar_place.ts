let top: number | undefined;
const listeners = new Set<() => void>();

/** Where the message begins that covers the lower end of the window; nothing while there is none. */
export const snackBarPlace = {
  top: () => top,

  follow: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  moveTo(next: number | undefined): void {
    top = next;
    for (const listener of listeners) listener();
  },
};
