import type { LabelScanSearchResult } from '../../model/label_scan/label_scan_search_result';
import { absent, blocState } from '../bloc_state';
import type { LabelScanEventDetect } from '../events/bloc_label_scan_event';

export class LabelScanState extends blocState({
  /** The scan that this state belongs to. Only the page that has started the scan reacts to the state. */
  scan: absent<LabelScanEventDetect>(),
  labelScanResult: absent<LabelScanSearchResult>(),
  isProcessing: false,
  hasProcessingFailure: false,
  cameraEnabled: true,
  errorReason: absent<string>(),
  isUploadingFailedScan: false,
  uploadedFailedScan: false,
}) {}
