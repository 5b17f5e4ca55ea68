import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useModalFocus } from '../../sheet/use_modal_focus';

/** Wraps the options of an open drop-down list. */
export const ListBox = ({
  label,
  children,
}: {
  label: string | undefined;
  children: ReactNode;
}) => (
  <View ref={useModalFocus()} role="list" aria-label={label}>
    {children}
  </View>
);
