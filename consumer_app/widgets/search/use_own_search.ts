import { useEffect, useRef, useState } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import { useBlocEffect } from '../../shared/bloc_hooks';

/**
 * Begins the search of a page of results, if it has one, and closes the page when the search is cancelled.
 * Says whether the bloc has come to this search: until then its states tell of another one.
 */
export function useOwnSearch(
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
