type ErrorHandler = (error: unknown) => void;

let handler: ErrorHandler = (error) => console.error(error);

/** The root view installs the handler that tells analytics and the crash reporter. */
export function installErrorHandler(next: ErrorHandler): void {
  handler = next;
}

/** For errors that nobody awaits: release builds track no unhandled rejections by themselves. */
export function reportError(error: unknown): void {
  handler(error);
}
