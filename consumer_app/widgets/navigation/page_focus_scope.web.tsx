import { useIsFocused, useNavigationState } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { CSSProperties, ReactNode } from 'react';
import { afterFrame } from '../../shared/after_frame';
import { livePage, pageIdOf } from '../../shared/navigation/live_pages';
import { TabHiddenContext } from './tab_hidden_context';
import { PageContext } from './page_context';

/**
 * The delay in milliseconds before a covered page becomes inert. By then, the new page is painted, and the previous tab
 * has faded out.
 */
const inertDelay = 400;

/**
 * Keeps the keyboard's focus on the top page. Covered pages and hidden tabs stay in the document: without this, the Tab
 * key would reach their controls, and the browser would keep painting them.
 */
export function PageFocusScope({ isMain, children }: { isMain: boolean; children: ReactNode }) {
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  const isHidden = useContext(TabHiddenContext) || isCovered;
  const area = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);
  const [isInert, setIsInert] = useState(!isFocused);
  if (isInert && isFocused) setIsInert(false);

  useEffect(() => {
    if (isFocused) return;
    // Make this page inert only after a delay. Doing so restyles all its content, which would slow down the page that
    // is opening.
    const makeInert = () => setIsInert(true);
    const timer = setTimeout(makeInert, inertDelay);
    // Another page or sheet has opened, but this page isn't inert yet. Ignore its keys: a second Enter could press the
    // same button again. The Tab key makes this page inert at once, so that the focus can only move to the new one.
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key === 'Tab') makeInert();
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
  }, [isFocused]);

  useEffect(() => {
    if (!isFocused) return;
    let isCancelled = false;
    afterFrame(() => {
      if (isCancelled || !isFocusLost()) return;
      const opener = lastFocused.current && currentVersionOf(lastFocused.current, area.current);
      opener?.focus({ preventScroll: true });
      // Focus the page itself if no button can get the focus back, for example because the page is new.
      if (isFocusLost()) area.current?.focus({ preventScroll: true });
    });
    return () => {
      isCancelled = true;
    };
  }, [isFocused]);

  return (
    <div
      ref={area}
      role={isMain ? 'main' : undefined}
      inert={isInert}
      tabIndex={-1}
      onFocus={(event) => (lastFocused.current = event.target as HTMLElement)}
      // Stores the clicked button, to focus it when the customer returns to this page. `onFocus` isn't enough, because
      // some browsers don't focus a button when it is clicked.
      onClickCapture={({ target }) => {
        const control = (target as Element).closest<HTMLElement>('button, a[href], [tabindex="0"]');
        if (control && area.current?.contains(control)) lastFocused.current = control;
      }}
      onBlur={({ relatedTarget }) => {
        // Forget the last focused button, unless it has lost the focus because another page or sheet has opened. In
        // that case, the button gets the focus back when the customer returns.
        if (!relatedTarget && isFocused) lastFocused.current = undefined;
      }}
      style={isInert && isHidden ? (isMain && isCovered ? hiddenWithoutLayout : hidden) : style}
    >
      {children}
    </div>
  );
}

/** True if another page covers this one. Sheets leave the page visible. */
function useIsCovered(): boolean {
  const id = useContext(PageContext)?.page.id;
  return useNavigationState(({ routes }) => {
    const index = routes.findIndex((route) => pageIdOf(route) === id);
    return routes.slice(index + 1).some((route) => !livePage(pageIdOf(route))?.overlay);
  });
}

const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent;

/**
 * Returns `control` if it is still in the document. If it was unmounted and recreated, returns the new element with the
 * same label, unless there are several.
 */
function currentVersionOf(control: HTMLElement, area: HTMLElement | null): HTMLElement | undefined {
  if (control.isConnected) return control;
  const candidates = [...(area?.querySelectorAll<HTMLElement>(control.localName) ?? [])].filter(
    (each) => nameOf(each) === nameOf(control),
  );
  return candidates.length === 1 ? candidates[0] : undefined;
}

/** True if no element has the focus, or only one on a covered page or in a message that will disappear. */
function isFocusLost(): boolean {
  const { activeElement, body } = document;
  const unreachable = '[inert], [aria-hidden=true], [aria-live]';
  return !activeElement || activeElement === body || !!activeElement.closest(unreachable);
}

const style: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  outline: 'none',
};
const hidden: CSSProperties = { ...style, visibility: 'hidden' };
// Hides a covered page and skips its layout. Browsers search everything that has a layout for the target of a touch,
// which gets slow with many open pages. Don't use this for hidden tabs: they have more content, and would reappear
// slowly.
const hiddenWithoutLayout: CSSProperties = { ...hidden, contentVisibility: 'hidden' };
