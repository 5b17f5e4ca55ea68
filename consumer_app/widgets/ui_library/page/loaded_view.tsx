import type { ReactNode } from 'react';
import { Loaded } from '../../../blocs/pieces/loaded';
import { ErrorText } from '../messages/error_text';

/**
 * What a request brought: its outline while it is on its way, a text whose tap tries again when it
 * failed, and else the content. Data that is on the screen stays there while newer data loads.
 */
export function LoadedView<T>({
  data,
  hasFailed = false,
  outline,
  message,
  onRetry,
  children,
}: {
  data: T | Loaded<T> | undefined;
  /** A `Loaded` says so itself. */
  hasFailed?: boolean | undefined;
  outline: ReactNode;
  /** In place of the usual sentence about a failure. */
  message?: string;
  onRetry: () => void;
  children: (data: T) => ReactNode;
}) {
  const loaded = data instanceof Loaded ? data : { value: data, hasFailed };
  if (loaded.value !== undefined) return children(loaded.value);
  return loaded.hasFailed ? <ErrorText message={message} onTap={onRetry} /> : outline;
}
