import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

const handlers = new BackHandlers();

window.addEventListener('keydown', (event) => {
  const isBack = event.key === 'Escape' && !event.repeat && !event.isComposing;
  if (isBack && !event.defaultPrevented) handlers.goBack();
});

/** The Escape key stands in for Android's back button. */
export const systemBack: SystemBack = { listen: (handler) => handlers.add(handler) };
