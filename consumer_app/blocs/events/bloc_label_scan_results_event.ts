import type { LabelScanResult } from '../../model/label_scan/label_scan_search_result';
import { BlocEvent } from '../bloc_event_state_base';

export class LabelScanResultsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly results: readonly LabelScanResult[]) {
    super();
  }
}

/** Loads other wines by the makers of the wines that the scan has found. */
export class LabelScanResultsEventFetchAlternates extends BlocEvent {
  protected readonly _kind = 'alternates';
}

export type LabelScanResultsEvent =
  | LabelScanResultsEventFetch
  | LabelScanResultsEventFetchAlternates;
