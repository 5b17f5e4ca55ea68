import { useIsFocused, useNavigationState } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { CSSProperties, ReactNode } from 'react';
import { afterFrame } from '../../shared/after_frame';
import { livePage, pageIdOf } from '../../shared/navigation/live_pages';
import { TabHiddenContext } from './tab_hidden_context';
import { PageContext } from './page_context';

/** By then the new page has been painted, and a tab that was left has faded away. */
const restDelay = 400;

/**
 * Keeps the keyboard on the page in front. Covered pages and hidden tabs are only out of sight, and without
 * this the Tab key would lead through all they hold. The browser would also go on painting them.
 */
export function PageFocusScope({ isMain, children }: { isMain: boolean; children: ReactNode }) {
  const isInFront = useIsFocused();
  const isCovered = useIsCovered();
  const isOutOfSight = useContext(TabHiddenContext) || isCovered;
  const area = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);
  const [isResting, setIsResting] = useState(!isInFront);
  if (isResting && isInFront) setIsResting(false);

  useEffect(() => {
    if (isInFront) return;
    // The browser styles all that a page holds anew, which shall not delay what the customer has opened.
    const rest = () => setIsResting(true);
    const timer = setTimeout(rest, restDelay);
    // Until then no key may reach this page: neither a second Enter, nor the Tab key that leads back here.
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key === 'Tab') rest();
      else if (area.current?.contains(document.activeElement)) {
        event.preventDefault();
        event.stopPropagation();
      }
    };
    window.addEventListener('keydown', onKeyDown, { capture: true });
    return () => {
      clearTimeout(timer);
      window.removeEventListener('keydown', onKeyDown, { capture: true });
    };
  }, [isInFront]);

  useEffect(() => {
    if (!isInFront) return;
    let isLeft = false;
    afterFrame(() => {
      if (isLeft || !isFocusLost()) return;
      const opener = lastFocused.current && presentFormOf(lastFocused.current, area.current);
      opener?.focus({ preventScroll: true });
      // What opened the other page may have gone, or be busy.
      if (isFocusLost()) area.current?.focus({ preventScroll: true });
    });
    return () => {
      isLeft = true;
    };
  }, [isInFront]);

  return (
    <div
      ref={area}
      role={isMain ? 'main' : undefined}
      inert={isResting}
      tabIndex={-1}
      onFocus={(event) => (lastFocused.current = event.target as HTMLElement)}
      // Not every browser gives the focus to a button that is clicked.
      onClickCapture={({ target }) => {
        const control = (target as Element).closest<HTMLElement>('button, a[href], [tabindex="0"]');
        if (control && area.current?.contains(control)) lastFocused.current = control;
      }}
      onBlur={({ relatedTarget }) => {
        // A control also loses the focus when its page is covered. Then it gets it back later.
        if (!relatedTarget && isInFront) lastFocused.current = undefined;
      }}
      style={isResting && isOutOfSight ? (isMain && isCovered ? forgotten : hidden) : style}
    >
      {children}
    </div>
  );
}

/** A sheet leaves the page below in sight. */
function useIsCovered(): boolean {
  const id = useContext(PageContext)?.page.id;
  return useNavigationState(({ routes }) => {
    const place = routes.findIndex((route) => pageIdOf(route) === id);
    return routes.slice(place + 1).some((route) => !livePage(pageIdOf(route))?.overlay);
  });
}

const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent;

/** A page that has changed meanwhile can have made the same control anew. */
function presentFormOf(control: HTMLElement, area: HTMLElement | null): HTMLElement | undefined {
  if (control.isConnected) return control;
  const alike = [...(area?.querySelectorAll<HTMLElement>(control.localName) ?? [])].filter(
    (each) => nameOf(each) === nameOf(control),
  );
  return alike.length === 1 ? alike[0] : undefined;
}

/** On nothing, on something that has just been covered, or on a message, which goes by itself. */
function isFocusLost(): boolean {
  const { activeElement, body } = document;
  const elsewhere = '[inert], [aria-hidden=true], [aria-live]';
  return !activeElement || activeElement === body || !!activeElement.closest(elsewhere);
}

const style: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  outline: 'none',
};
const hidden: CSSProperties = { ...style, visibility: 'hidden' };
// Browsers look for what a finger touches in all that is laid out, which is much after a long way. The tabs hold more than
// any other page, and would take longer to come back.
const forgotten: CSSProperties = { ...hidden, contentVisibility: 'hidden' };
