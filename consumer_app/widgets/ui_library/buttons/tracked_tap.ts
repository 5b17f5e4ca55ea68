import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import { HeapService } from '../../../services/heap_service';

export interface TapEvent {
  eventName?: string | undefined;
  eventProperties?: (() => EventProperties) | undefined;
}

/**
 * Returns a tap handler that tracks the analytics event, then calls `onTap`. Without an `eventName`, it only calls
 * `onTap`.
 */
export const trackedTap =
  ({ eventName, eventProperties }: TapEvent, onTap: () => void) =>
  () => {
    if (eventName !== undefined) {
      HeapService.instance().track(eventName, eventProperties && { properties: eventProperties });
    }
    onTap();
  };
