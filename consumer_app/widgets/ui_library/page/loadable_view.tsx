import type { ReactNode } from 'react';
import { Loadable } from '../../../blocs/pieces/loadable';
import { ErrorText } from '../messages/error_text';

/**
 * What a request brought: its outline while it is on its way, a text whose tap tries again when it
 * failed, and else the content. Data that is on the screen stays there while newer data loads.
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
  /** A `Loadable` says so itself. */
  hasFailed?: boolean | undefined;
  skeleton: ReactNode;
  /** In place of the usual sentence about a failure. */
  message?: string;
  onRetry: () => void;
  children: (data: T) => ReactNode;
}) {
  const loaded = data instanceof Loadable ? data : { value: data, hasFailed };
  if (loaded.value !== undefined) return children(loaded.value);
  return loaded.hasFailed ? <ErrorText message={message} onTap={onRetry} /> : skeleton;
}
