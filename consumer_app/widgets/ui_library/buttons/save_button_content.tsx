import { useEffect, useEffectEvent, useState } from 'react';
import { AutoSizeText } from '../text/auto_size_text';
import { BusyContent } from '../progress/busy_content';

const successTime = 2000;

/** The content of a save button: `text`, a spinner while saving, and `successText` for two seconds after a success. */
export function SaveButtonContent<S extends object>({
  state,
  fetchingTest = () => false,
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
  /**
   * The latest state whose success was already shown. At first, the initial state: a success from before the first
   * render is never shown.
   */
  const [handledState, setHandledState] = useState(state);
  const isFetching = state !== undefined && fetchingTest(state);
  const isSuccess = state && state !== handledState && !isFetching && successTest(state);
  const successState = isSuccess ? state : undefined;
  const finish = useEffectEvent(() => afterSuccess?.());

  useEffect(() => {
    if (!successState) return;
    const timer = setTimeout(() => {
      setHandledState(successState);
      finish();
    }, successTime);
    return () => clearTimeout(timer);
  }, [successState]);

  return (
    <BusyContent isBusy={isFetching} color={indicatorColor}>
      <AutoSizeText maxLines={2} minFontSize={9}>
        {successState ? successText : text}
      </AutoSizeText>
    </BusyContent>
  );
}
