import { useCallback, useEffect, useState } from 'react';
import type { LazyComponent } from '../../shared/lazy_component';

/**
 * Loads a view's code when it is first shown. In browsers that can fail, and can be tried again: React's `lazy` would
 * end the page around it, for good.
 */
export function useLazyComponent<P extends object>(code: LazyComponent<P>) {
  const [view, setView] = useState(() => code.view);
  const [hasFailed, setHasFailed] = useState(false);

  const load = useCallback(
    () =>
      code.load().then(
        (loaded) => setView(() => loaded),
        () => setHasFailed(true),
      ),
    [code],
  );
  const retry = () => {
    setHasFailed(false);
    void load();
  };

  useEffect(() => {
    if (!view) void load();
  }, [view, load]);

  return { view, hasFailed, retry };
}
