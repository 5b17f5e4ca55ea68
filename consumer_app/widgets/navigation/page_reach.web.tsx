import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { CSSProperties, ReactNode } from 'react';

/**
 * Keeps the keyboard on the page in front. Covered pages and hidden tabs are only out of sight, and without
 * this the Tab key would lead through all they hold.
 */
export function PageReach({ isMain, children }: { isMain: boolean; children: ReactNode }) {
  const isInFront = useIsFocused();
  const area = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);

  useEffect(() => {
    if (!isInFront || !isFocusLost()) return;
    const target = lastFocused.current?.isConnected ? lastFocused.current : area.current;
    target?.focus({ preventScroll: true });
  }, [isInFront]);

  return (
    <div
      ref={area}
      role={isMain ? 'main' : undefined}
      inert={!isInFront}
      tabIndex={-1}
      onFocus={(event) => (lastFocused.current = event.target as HTMLElement)}
      onBlur={({ relatedTarget }) => {
        // A control also loses the focus when its page is covered. Then it gets it back later.
        if (!relatedTarget && !area.current?.inert) lastFocused.current = undefined;
      }}
      style={style}
    >
      {children}
    </div>
  );
}

/** On nothing, on something that has just been covered, or on a message, which goes by itself. */
function isFocusLost(): boolean {
  const { activeElement, body } = document;
  return (
    !activeElement || activeElement === body || !!activeElement.closest('[inert], [aria-live]')
  );
}

const style: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  outline: 'none',
};
