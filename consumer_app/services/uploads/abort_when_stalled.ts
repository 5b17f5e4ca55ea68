import { TimeOutError } from '../../shared/http_client';

const tick = 5_000;
/**
 * How long an upload may stall: one minute, counted in ticks of 5 s. A single timer of one minute could expire in the
 * background, and abort the upload as soon as the app returns.
 */
const silentTicks = 12;

/** Runs an upload without a time limit, but aborts it after a minute without progress. */
export async function abortWhenStalled<T>(
  upload: (options: { signal: AbortSignal; onProgress: (sent: number) => void }) => Promise<T>,
): Promise<T> {
  const controller = new AbortController();
  let most = 0;
  let ticks = 0;
  let giveUp: (error: Error) => void;
  const silence = new Promise<never>((_, reject) => {
    giveUp = (error) => {
      reject(error);
      controller.abort();
    };
  });
  const timer = setInterval(() => {
    ticks += 1;
    if (ticks >= silentTicks) giveUp(new TimeOutError());
  }, tick);
  const onProgress = (sent: number) => {
    // The progress drops if the phone has restarted the upload. Abort the upload, since some phones restart it again
    // and again.
    if (sent < most) giveUp(new TimeOutError());
    if (sent > most) ticks = 0;
    most = Math.max(most, sent);
  };
  try {
    return await Promise.race([upload({ signal: controller.signal, onProgress }), silence]);
  } finally {
    clearInterval(timer);
  }
}
