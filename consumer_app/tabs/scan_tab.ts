import { LabelScanCameraToggle } from '../blocs/events/bloc_label_scan_event';
import { LabelScanBloc } from '../blocs/label_scan_bloc';

/** Switches the camera on when the scan tab is selected, and off when another tab is. */
export const switchScanCamera = (isScanTab: boolean): void =>
  LabelScanBloc.instance().emitEvent(new LabelScanCameraToggle(isScanTab));
