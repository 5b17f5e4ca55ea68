import { BlocEvent } from '../bloc_event_state_base';

/** Sent each time the customer switches tabs: the camera runs only on the scan tab. */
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

  /** `path`: the file of the photo. The bloc deletes it. */
  constructor(readonly path: string) {
    super();
  }
}

export class LabelScanEventCancelDetect extends BlocEvent {
  protected readonly _kind = 'cancel';
}

/** Stores the wine that the customer has chosen from the results in their recent scans. */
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
