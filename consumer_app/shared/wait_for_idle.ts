/** Resolves when the app is idle, after 300 ms at the latest. Where idle callbacks are missing, resolves at once. */
export const waitForIdle = (): Promise<void> =>
  new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve(), { timeout: 300 });
    else setTimeout(resolve);
  });
