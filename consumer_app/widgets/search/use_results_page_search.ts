import { useEffect, useRef, useState } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';

/**
 * Calls `begin` to start the search of a results page, and closes the page when the search is cancelled. Returns false
 * until the search has started. Don't show the bloc's state before that: it still belongs to the previous search.
 */
export function useResultsPageSearch(
  bloc: SearchBloc,
  begin: (() => void) | undefined,
  close: () => void,
): boolean {
  const first = useRef(begin);
  useEffect(() => first.current?.(), []);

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
