import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

const handlers = new BackHandlers();

const onKeyDown = (event: KeyboardEvent) => {
  const isBack = event.key === 'Escape' && !event.repeat && !event.isComposing;
  if (isBack && !event.defaultPrevented) handlers.goBack();
};

// On its way down: text fields keep the key from travelling back up.
window.addEventListener('keydown', onKeyDown, { capture: true });

/** The Escape key stands in for Android's back button. */
export const systemBack: SystemBack = { listen: (handler) => handlers.add(handler) };
