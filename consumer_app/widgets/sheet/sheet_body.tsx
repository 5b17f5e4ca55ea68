import { createContext, useCallback, useContext, useLayoutEffect, useState } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrolledContent } from '../ui_library/page/scrolled_content';
import { PullScrollView } from './pull_area';

type RegisterScroller = () => () => void;

const RegisterScrollerContext = createContext<RegisterScroller | undefined>(undefined);

/**
 * Call this in a view that scrolls its own content inside a sheet, such as a list. The sheet itself then doesn't
 * scroll, and limits the height of that view to the available space.
 */
export function useOwnScrolling(): void {
  const registerScroller = useContext(RegisterScrollerContext);
  useLayoutEffect(() => registerScroller?.(), [registerScroller]);
}

/** The content of a sheet: as high as it needs to be, and scrolling if there isn't enough space. */
export function SheetBody({ maxHeight, children }: { maxHeight: number; children: ReactNode }) {
  const [scrollersInside, setScrollersInside] = useState(0);
  const registerScroller = useCallback(() => {
    setScrollersInside((count) => count + 1);
    return () => setScrollersInside((count) => count - 1);
  }, []);
  const scrollsInside = scrollersInside > 0;
  return (
    <PullScrollView
      style={styles.asHighAsContent}
      contentContainerStyle={scrollsInside && { maxHeight }}
      keyboardShouldPersistTaps="handled"
      bounces={false}
    >
      <RegisterScrollerContext value={registerScroller}>
        <ScrolledContent value>{children}</ScrolledContent>
      </RegisterScrollerContext>
    </PullScrollView>
  );
}

/**
 * Makes only a part of a sheet scroll, such as the content below a bar or above a button. All views around this part
 * need `flexShrink: 1`.
 */
export function SheetScrollView({ style, ...rest }: ComponentProps<typeof PullScrollView>) {
  useOwnScrolling();
  return (
    <PullScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
      style={[styles.asHighAsContent, style]}
    />
  );
}

const styles = StyleSheet.create({ asHighAsContent: { flexGrow: 0, flexShrink: 1 } });
