type ErrorHandler = (error: unknown) => void;

let handler: ErrorHandler = (error) => console.error(error);

/** Sets the function that `reportError` calls. The root view installs one that notifies the crash reporter. */
export function installErrorHandler(next: ErrorHandler): void {
  handler = next;
}

/** Call this if a promise that isn't awaited fails: release builds don't report unhandled rejections. */
export function reportError(error: unknown): void {
  handler(error);
}
