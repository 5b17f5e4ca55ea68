import { DeviceService } from '../services/device_service';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { DeviceEvent } from './events/bloc_device_event';
import { DeviceState } from './states/bloc_device_state';

/** Publishes whether the device is a phone or a tablet, which decides the allowed orientations. */
export class DeviceBloc extends BlocEventStateBase<DeviceEvent, DeviceState> {
  static readonly instance = singleton('app', () => new DeviceBloc());

  protected async *eventHandler(event: DeviceEvent): AsyncGenerator<DeviceState> {
    yield new DeviceState(new DeviceService().deviceType(event.screen));
  }
}
