import { TimeOutError } from '../../shared/http_client';

const tickInterval = 5_000;
/**
 * An upload is aborted after 12 ticks of 5 s without progress. Ticks pause while the app is in the background. A single
 * timer of 60 s wouldn't, and could abort the upload as soon as the app returns.
 */
const maxStalledTicks = 12;

/** Runs an upload without a time limit, but aborts it after a minute without progress. */
export async function abortWhenStalled<T>(
  upload: (options: { signal: AbortSignal; onProgress: (sent: number) => void }) => Promise<T>,
): Promise<T> {
  const controller = new AbortController();
  let maxSent = 0;
  let stalledTicks = 0;
  let abort: (error: Error) => void;
  const aborted = new Promise<never>((_, reject) => {
    abort = (error) => {
      reject(error);
      controller.abort();
    };
  });
  const timer = setInterval(() => {
    stalledTicks += 1;
    if (stalledTicks >= maxStalledTicks) abort(new TimeOutError());
  }, tickInterval);
  const onProgress = (sent: number) => {
    // The progress drops if the phone has restarted the upload. Abort the upload, since some phones restart it again
    // and again.
    if (sent < maxSent) abort(new TimeOutError());
    if (sent > maxSent) stalledTicks = 0;
    maxSent = Math.max(maxSent, sent);
  };
  try {
    return await Promise.race([upload({ signal: controller.signal, onProgress }), aborted]);
  } finally {
    clearInterval(timer);
  }
}
