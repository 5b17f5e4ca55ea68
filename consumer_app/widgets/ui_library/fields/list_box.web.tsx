import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Role } from 'react-native';
import { useModalFocus } from '../../sheet/use_modal_focus';
import { moveByKey } from './move_by_key';

/** Wraps the options of an open drop-down list. Focuses the selected option, or else the first. */
export function ListBox({ label, children }: { label: string | undefined; children: ReactNode }) {
  const view = useModalFocus();
  useEffect(() => {
    const list = view.current as unknown as HTMLElement;
    const find = (selector: string) => list.querySelector<HTMLElement>(selector);
    (find('[aria-selected=true]') ?? find('[role=option]'))?.focus({ preventScroll: true });
  }, [view]);
  return (
    <View ref={view} role={'listbox' as Role} aria-label={label} onKeyDown={moveByKey('option')}>
      {children}
    </View>
  );
}
