import { BlocEvent } from '../bloc_event_state_base';

/** Turns the camera on when the customer selects the scan tab, and off when they select another tab. */
export class LabelScanCameraToggle extends BlocEvent {
  protected readonly _kind = 'camera';

  constructor(readonly enabled: boolean) {
    super();
  }
}

export class LabelScanEventFetchRules extends BlocEvent {
  protected readonly _kind = 'rules';
}

export class LabelScanEventDetect extends BlocEvent {
  protected readonly _kind = 'detect';

  /** `path` is the photo's file. The bloc deletes the file when it is no longer needed. */
  constructor(readonly path: string) {
    super();
  }
}

export class LabelScanEventCancelDetect extends BlocEvent {
  protected readonly _kind = 'cancel';
}

/** Adds a wine to the customer's recent scans. Sent when they choose it from the results. */
export class LabelScanEventRecord extends BlocEvent {
  protected readonly _kind = 'record';

  constructor(readonly productUrl: string) {
    super();
  }
}

export class LabelScanEventUploadFailedScan extends BlocEvent {
  protected readonly _kind = 'upload';
}

export type LabelScanEvent =
  | LabelScanCameraToggle
  | LabelScanEventFetchRules
  | LabelScanEventDetect
  | LabelScanEventCancelDetect
  | LabelScanEventRecord
  | LabelScanEventUploadFailedScan;
