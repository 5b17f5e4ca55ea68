import type { ReactNode } from 'react';
import { Loadable } from '../../../blocs/pieces/loadable';
import { ErrorText } from '../messages/error_text';

/**
 * Shows loaded data: a skeleton while loading, an error that retries on tap, or the content. Existing data stays
 * visible while newer data loads.
 */
export function LoadableView<T>({
  data,
  hasFailed = false,
  skeleton,
  message,
  onRetry,
  children,
}: {
  data: T | Loadable<T> | undefined;
  /**
   * True if loading has failed. Shows the error if there is no data. Not needed if `data` is a `Loadable`, which stores
   * this itself.
   */
  hasFailed?: boolean | undefined;
  skeleton: ReactNode;
  /** Replaces the default error message. */
  message?: string;
  onRetry: () => void;
  children: (data: T) => ReactNode;
}) {
  const loaded = data instanceof Loadable ? data : { value: data, hasFailed };
  if (loaded.value !== undefined) return children(loaded.value);
  return loaded.hasFailed ? <ErrorText message={message} onTap={onRetry} /> : skeleton;
}
