import type { ScreenSize } from '../../shared/device_type';
import { BlocEvent } from '../bloc_event_state_base';

export class DeviceEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly screen: ScreenSize) {
    super();
  }
}

export type DeviceEvent = DeviceEventFetch;
