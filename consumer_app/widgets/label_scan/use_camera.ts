import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { LabelScanBloc } from '../../blocs/label_scan_bloc';
import { appLifecycle } from '../../platform/app_lifecycle';
import { cameraAccess } from '../../platform/camera';
import { useBlocState } from '../../shared/bloc_hooks';
import { reportError } from '../../shared/error_reporter';

function useIsAppInFront(): boolean {
  const [isInFront, setIsInFront] = useState(true);
  useEffect(
    () =>
      appLifecycle.listen({
        onResume: () => setIsInFront(true),
        onSuspend: () => setIsInFront(false),
      }),
    [],
  );
  return isInFront;
}

/**
 * Turns the camera on only while its picture is visible. If the camera has failed, tries again when the customer
 * returns to the page.
 */
export function useCamera(bloc: LabelScanBloc, isCovered: boolean) {
  const { state } = useBlocState(bloc);
  const isTabSelected = state?.cameraEnabled ?? true;
  const isPageInFront = useIsFocused();
  const isAppInFront = useIsAppInFront();
  const isInSight = isTabSelected && isPageInFront && isAppInFront && !isCovered;

  const [isAllowed, setIsAllowed] = useState<boolean>();
  const [status, setStatus] = useState<'starting' | 'ready' | 'failed'>('starting');
  if (!isInSight && status !== 'starting') setStatus('starting');

  const wasAsked = useRef(false);
  useEffect(() => {
    if (!isTabSelected) wasAsked.current = false;
  }, [isTabSelected]);
  useEffect(() => {
    if (!isInSight) return;
    // Prompt for permission to use the camera only once per visit of the tab. The prompt itself suspends the app, so it
    // would reappear whenever the app resumes.
    const mayAsk = !wasAsked.current;
    wasAsked.current = true;
    cameraAccess.isGranted({ mayAsk }).then(setIsAllowed).catch(reportError);
  }, [isInSight]);

  return {
    isOn: isInSight && isAllowed === true && status !== 'failed',
    isReady: status === 'ready',
    hasFailed: isInSight && (isAllowed === false || status === 'failed'),
    onReady: () => setStatus('ready'),
    onFailed: () => setStatus('failed'),
  };
}
