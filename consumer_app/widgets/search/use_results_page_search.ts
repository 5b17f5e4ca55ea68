import { useEffect, useRef, useState } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';

/**
 * Calls `begin` to start the search of a results page, and `close` when the search is cancelled. Returns true once the
 * search has started. Until then, don't show the bloc's state, which still belongs to the previous search.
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
