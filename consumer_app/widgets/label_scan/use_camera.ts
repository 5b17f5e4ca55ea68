import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { LabelScanBloc } from '../../blocs/label_scan_bloc';
import { appLifecycle } from '../../platform/app_lifecycle';
import { cameraAccess } from '../../platform/camera';
import { useBlocState } from '../../shared/bloc_hooks';
import { reportError } from '../../shared/error_reporter';

function useIsAppActive(): boolean {
  const [isActive, setIsActive] = useState(true);
  useEffect(
    () =>
      appLifecycle.listen({
        onResume: () => setIsActive(true),
        onSuspend: () => setIsActive(false),
      }),
    [],
  );
  return isActive;
}

/**
 * Turns the camera on only while its picture is visible. If the camera has failed, tries again when the customer
 * returns to the page.
 */
export function useCamera(bloc: LabelScanBloc, isCovered: boolean) {
  const { state } = useBlocState(bloc);
  const isTabSelected = state?.cameraEnabled ?? true;
  const isPageFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isVisible = isTabSelected && isPageFocused && isAppActive && !isCovered;

  const [isAllowed, setIsAllowed] = useState<boolean>();
  const [status, setStatus] = useState<'starting' | 'ready' | 'failed'>('starting');
  if (!isVisible && status !== 'starting') setStatus('starting');

  const hasPrompted = useRef(false);
  useEffect(() => {
    if (!isTabSelected) hasPrompted.current = false;
  }, [isTabSelected]);
  useEffect(() => {
    if (!isVisible) return;
    // Prompt for permission to use the camera only once per visit of the tab. When the customer closes the prompt, the
    // app resumes, which would open the prompt again.
    const mayPrompt = !hasPrompted.current;
    hasPrompted.current = true;
    cameraAccess.isGranted({ mayPrompt }).then(setIsAllowed).catch(reportError);
  }, [isVisible]);

  return {
    isOn: isVisible && isAllowed === true && status !== 'failed',
    isReady: status === 'ready',
    hasFailed: isVisible && (isAllowed === false || status === 'failed'),
    onReady: () => setStatus('ready'),
    onFailed: () => setStatus('failed'),
  };
}
