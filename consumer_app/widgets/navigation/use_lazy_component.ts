import { useCallback, useEffect, useState } from 'react';
import type { LazyComponent } from '../../shared/lazy_component';

/**
 * Like React's `lazy`, loads the code of a view when the view is first rendered. Unlike `lazy`, returns a function to
 * retry, since loading can fail in browsers.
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
