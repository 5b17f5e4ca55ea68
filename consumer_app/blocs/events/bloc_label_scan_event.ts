import { BlocEvent } from '../bloc_event_state_base';

/** Every change of tab sends it: the camera belongs to one of them only. */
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

  /** The file of the photo. It belongs to the bloc from now on. */
  constructor(readonly path: string) {
    super();
  }
}

export class LabelScanEventCancelDetect extends BlocEvent {
  protected readonly _kind = 'cancel';
}

/** The customer has chosen this wine among those that were found. */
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
