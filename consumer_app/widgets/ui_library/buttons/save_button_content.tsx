import { useEffect, useEffectEvent, useReducer } from 'react';
import type { NetworkState } from '../../../blocs/states/network_state';
import { AutoSizeText } from '../text/auto_size_text';
import { ButtonFetchingIndicator } from '../progress/fetching_indicator';

const successTime = 2000;

const endSuccess = (state: NetworkState) => {
  state.isLoaded = false;
};

/** What a save button says: that it saves, that it is busy, and for a moment that it is done. */
export function SaveButtonContent<S extends NetworkState>({
  state,
  fetchingTest = ({ isFetching }) => isFetching,
  successTest,
  afterSuccess,
  text,
  successText,
  indicatorColor,
}: {
  state: S | undefined;
  fetchingTest?: (state: S) => boolean;
  successTest: (state: S) => boolean;
  afterSuccess?: () => void;
  text: string;
  successText: string;
  indicatorColor: string;
}) {
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const isFetching = state !== undefined && fetchingTest(state);
  const succeeded = state?.isLoaded && !isFetching && successTest(state) ? state : undefined;
  const finish = useEffectEvent(() => afterSuccess?.());

  useEffect(() => {
    if (!succeeded) return;
    const timer = setTimeout(() => {
      endSuccess(succeeded);
      finish();
      refresh();
    }, successTime);
    return () => clearTimeout(timer);
  }, [succeeded]);

  if (isFetching) return <ButtonFetchingIndicator color={indicatorColor} />;
  return (
    <AutoSizeText maxLines={2} minFontSize={9}>
      {succeeded ? successText : text}
    </AutoSizeText>
  );
}
