import { useEffect, useRef, useState } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';

/**
 * Calls `begin` when the results page opens. Once the search has started, returns true, and calls `close` after a
 * `SearchEventCancel`. Before that, the bloc's state belongs to the previous search: don't show it.
 */
export function useResultsPageSearch(
  bloc: SearchBloc,
  begin: (() => void) | undefined,
  close: () => void,
): boolean {
  const initialBegin = useRef(begin);
  useEffect(() => initialBegin.current?.(), []);

  const [hasBegun, setHasBegun] = useState(!begin);
  useBlocEffect(
    bloc,
    ({ isFetching, shouldPop }) => {
      if (isFetching) setHasBegun(true);
      else if (shouldPop && hasBegun) close();
    },
    { replay: false },
  );
  return hasBegun;
}
