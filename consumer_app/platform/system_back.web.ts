import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

const handlers = new BackHandlers();

/** Leaves the field that the customer types in, as closing a keyboard does on phones. False when there is none. */
export function leaveField({ activeElement: field }: Document): boolean {
  // Switches are inputs, too.
  const isTyping = field?.matches('input:not([type=checkbox]), textarea') ?? false;
  if (isTyping) (field as HTMLElement).blur();
  return isTyping;
}

const onKeyDown = (event: KeyboardEvent) => {
  const isBack = event.key === 'Escape' && !event.repeat && !event.isComposing;
  if (isBack && !event.defaultPrevented && !leaveField(document)) handlers.goBack();
};

// On its way down: text fields keep the key from travelling back up.
window.addEventListener('keydown', onKeyDown, { capture: true });

/** The Escape key stands in for Android's back button. */
export const systemBack: SystemBack = { listen: (handler) => handlers.add(handler) };
