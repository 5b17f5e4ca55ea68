import { LabelScanCameraToggle } from '../blocs/events/bloc_label_scan_event';
import { LabelScanBloc } from '../blocs/label_scan_bloc';

/** The camera belongs to the scan tab alone. */
export const onTabSelected = (isScanTab: boolean): void =>
  LabelScanBloc.instance().emitEvent(new LabelScanCameraToggle(isScanTab));
