import { createContext, useCallback, useContext, useLayoutEffect, useState } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrolledContent } from '../ui_library/page/scrolled_content';
import { PullScrollView } from './pull_area';

type Hold = () => () => void;

const HoldContext = createContext<Hold | undefined>(undefined);

/** From here on the content scrolls by itself, so the sheet around it gives it no more than its own height. */
export function useOwnScrolling(): void {
  const hold = useContext(HoldContext);
  useLayoutEffect(() => hold?.(), [hold]);
}

/** As high as its content, which scrolls when there is no room for it. */
export function SheetBody({ room, children }: { room: number; children: ReactNode }) {
  const [scrollersInside, setScrollersInside] = useState(0);
  const hold = useCallback(() => {
    setScrollersInside((count) => count + 1);
    return () => setScrollersInside((count) => count - 1);
  }, []);
  const scrollsInside = scrollersInside > 0;
  return (
    <PullScrollView
      style={styles.asHighAsContent}
      contentContainerStyle={scrollsInside && { maxHeight: room }}
      keyboardShouldPersistTaps="handled"
      bounces={false}
    >
      <HoldContext value={hold}>
        <ScrolledContent value>{children}</ScrolledContent>
      </HoldContext>
    </PullScrollView>
  );
}

/**
 * For a sheet in which only a part scrolls, for example below a bar or above a button. Each view between it
 * and the sheet needs `flexShrink: 1`.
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
