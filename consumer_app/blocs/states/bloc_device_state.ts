import type { DeviceType } from '../../services/device_service';
import { BlocState } from '../bloc_event_state_base';

export class DeviceState extends BlocState {
  constructor(readonly deviceType: DeviceType) {
    super();
  }
}
