import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class LabelScanResultsState extends blocState({
  ...networkValues,
  isFetchingAlternates: false,
}) {}
