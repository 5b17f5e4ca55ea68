import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import { HeapService } from '../../../services/heap_service';

export interface TapEvent {
  eventName?: string | undefined;
  eventProperties?: (() => EventProperties) | undefined;
}

/** What a tap does: it is an analytics event first, where it has a name, and an action second. */
export const trackedTap =
  ({ eventName, eventProperties }: TapEvent, onTap: () => void) =>
  () => {
    if (eventName !== undefined) {
      HeapService.instance().track(eventName, eventProperties && { properties: eventProperties });
    }
    onTap();
  };
