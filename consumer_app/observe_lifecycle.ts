import { appLifecycle } from './platform/app_lifecycle';
import { HeapService } from './services/heap_service';

/** Sends an analytics event whenever the customer returns to the app. */
export const observeLifecycle = (): (() => void) =>
  appLifecycle.listen({
    onResume: () => HeapService.instance().track('app_resumed'),
    onSuspend: () => {},
  });
