import { appLifecycle } from './platform/app_lifecycle';
import { HeapService } from './services/heap_service';

/** Tells analytics when the customer comes back to the app. */
export const observeLifecycle = (): (() => void) =>
  appLifecycle.listen({
    onResume: () => HeapService.instance().track('app_resumed'),
    onSuspend: () => {},
  });
