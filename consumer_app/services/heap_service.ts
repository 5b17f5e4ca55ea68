import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import type { EventProperties, HeapEvent } from '../blocs/events/bloc_heap_event';

interface HeapReceiver {
  emitEvent(event: HeapEvent): void;
}

// Errors that can occur again and again while a list is shown. Each is reported only once per launch.
const repeatedErrors = [
  { text: 'Invalid value: Valid value range is empty: 0', debugInfo: 'exception1' },
  { text: 'Invalid value: Only valid value is 0: 1', debugInfo: 'exception2' },
];

/** Sends events to Heap, the usage analytics. */
export class HeapService {
  private static shared: HeapService | undefined;
  private readonly reported = new Set<string>();

  private constructor(private readonly heapBloc: () => HeapReceiver) {}

  static create(heapBloc: () => HeapReceiver): HeapService {
    return (this.shared = new HeapService(heapBloc));
  }

  static instance(): HeapService {
    if (!this.shared) throw new Error('HeapService has not been created yet');
    return this.shared;
  }

  track(name: string, options: { properties?: () => EventProperties } = {}): void {
    this.heapBloc().emitEvent(new HeapEventTrack(name, options.properties));
  }

  trackFrameworkError(error: unknown): void {
    const text = error instanceof Error ? error.message : String(error);
    const repeated = repeatedErrors.find((candidate) => text.includes(candidate.text));
    if (repeated) {
      if (this.reported.has(repeated.debugInfo)) return;
      this.reported.add(repeated.debugInfo);
    }
    this.track('app_framework_error', {
      properties: () => ({
        exception: text,
        debug_info: repeated?.debugInfo,
        stack: error instanceof Error ? error.stack : undefined,
      }),
    });
  }
}
