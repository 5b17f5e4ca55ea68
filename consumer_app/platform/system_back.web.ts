import { BackHandlers } from './back_handlers';
import type { SystemBack } from './system_back';

const handlers = new BackHandlers();

/**
 * Removes the focus from a text field, as closing the keyboard does on phones. Returns false if no text field has the
 * focus.
 */
export function blurField({ activeElement: field }: Document): boolean {
  // Exclude toggles, which are `input` elements without text.
  const isTyping = field?.matches('input:not([type=checkbox]), textarea') ?? false;
  if (isTyping) (field as HTMLElement).blur();
  return isTyping;
}

const onKeyDown = (event: KeyboardEvent) => {
  const isBack = event.key === 'Escape' && !event.repeat && !event.isComposing;
  if (isBack && !event.defaultPrevented && !blurField(document)) handlers.goBack();
};

// Listen in the capture phase: text fields stop the event before it bubbles up to the window.
window.addEventListener('keydown', onKeyDown, { capture: true });

/** In browsers, the Escape key replaces Android's back button. */
export const systemBack: SystemBack = { listen: (handler) => handlers.add(handler) };
