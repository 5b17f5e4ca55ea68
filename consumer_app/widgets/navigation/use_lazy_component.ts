import { useCallback, useEffect, useState } from 'react';
import type { LazyComponent } from '../../shared/lazy_component';

/**
 * Loads the code of a view when the view is first rendered. In browsers, this can fail: `retry` then loads the code
 * again. React's `lazy` can't retry, so the page around the view would stay broken.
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
