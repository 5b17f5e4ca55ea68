import type { ScreenSize } from '../../services/device_service';
import { BlocEvent } from '../bloc_event_state_base';

export abstract class DeviceEvent extends BlocEvent {
  protected readonly _deviceEvent = true;
}

export class DeviceEventFetch extends DeviceEvent {
  constructor(readonly screen: ScreenSize) {
    super();
  }
}
