import type { DeviceType } from '../../shared/device_type';
import { BlocState } from '../bloc_event_state_base';

export class DeviceState extends BlocState {
  constructor(readonly deviceType: DeviceType) {
    super();
  }
}
