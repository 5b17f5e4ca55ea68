import { useEffect, useRef, useState } from 'react';
import type { RefObject } from 'react';
import {
  LabelScanEventCancelDetect,
  LabelScanEventDetect,
} from '../../blocs/events/bloc_label_scan_event';
import type { LabelScanBloc } from '../../blocs/label_scan_bloc';
import type { CameraHandle } from '../../platform/camera';
import { labelScanRoutes } from '../../routes/label_scan_routes';
import { HttpService } from '../../services/http_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useIsPageVisible } from '../navigation/page_context';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ScanFailureSheet } from './scan_failure_sheet';
import { ScanUploadSheet } from './scan_upload_sheet';
import { showScanFailure } from './show_scan_failure';
import { takePhoto } from './take_photo';

/**
 * `scan` takes a photo, searches for the label and shows the result, unless the camera isn't ready or another scan is
 * running. `step` is the progress of the scan.
 */
export function useLabelScan(bloc: LabelScanBloc, camera: RefObject<CameraHandle | null>) {
  const [step, setStep] = useState<'ready' | 'photographing' | 'searching'>('ready');
  const isBusy = useRef(false);
  const ownScan = useRef<LabelScanEventDetect>(undefined);
  const isPageVisible = useIsPageVisible();
  const changeStep = (next: typeof step) => {
    isBusy.current = next !== 'ready';
    setStep(next);
  };
  useEffect(() => () => bloc.releasePhoto(), [bloc]);

  const scan = async (isCameraReady: boolean) => {
    bloc.track('attempt_label_scan');
    if (isBusy.current || !isCameraReady || !camera.current) return;
    changeStep('photographing');
    try {
      ownScan.current = new LabelScanEventDetect(await takePhoto(camera.current));
      bloc.emitEvent(ownScan.current);
    } catch (error) {
      const event = new LabelScanEventCancelDetect();
      // Show no error if the customer has left the page.
      if (camera.current) {
        const caller = { event, bloc };
        const options = { allowRetry: false };
        HttpService.instance().handleNetworkError(error as Error, undefined, caller, options);
      }
      bloc.emitEvent(event);
      changeStep('ready');
    }
  };

  const showFailureSheet = async () => {
    const Sheet = bloc.photoFile === undefined ? ScanFailureSheet : ScanUploadSheet;
    await showVariableModalBottomSheet((close) => <Sheet close={close} />);
    bloc.releasePhoto();
  };

  useBlocEffect(
    bloc,
    (state) => {
      if (!state.scan || state.scan !== ownScan.current) return;
      // After a failed search, "Retry" in the error dialog searches again, so the step can return from `ready` to
      // `searching`.
      changeStep(state.isProcessing ? 'searching' : 'ready');
      const results = state.labelScanResult?.uniqueResults;
      if (!results && !state.hasProcessingFailure) return;
      if (!isPageVisible()) bloc.releasePhoto();
      else if (!results) showScanFailure(state.errorReason);
      else if (results.length === 0) void showFailureSheet();
      else void rootNavigator.push(labelScanRoutes.results, { results });
    },
    { replay: false },
  );
  return { step, scan };
}
