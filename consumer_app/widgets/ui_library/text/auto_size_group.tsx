import { createContext, useCallback, useContext, useEffect, useId, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';
import { AppText } from './app_text';
import { WidthProbe } from './width_probe';

interface Group {
  /** The size that suits all members. */
  readonly size: number;
  readonly setSize: (member: string, size: number) => void;
}

const GroupContext = createContext<Group>({ size: Infinity, setSize: () => {} });

/** The `GroupedText`s inside it shrink together: all take the size at which the longest one fits. */
export function AutoSizeGroup({ children }: { children: ReactNode }) {
  const [sizes, setSizes] = useState<Readonly<Record<string, number>>>({});
  const setSize = useCallback(
    (member: string, size: number) => setSizes((former) => ({ ...former, [member]: size })),
    [],
  );
  const size = Math.min(...Object.values(sizes));
  const group = useMemo(() => ({ size, setSize }), [size, setSize]);
  return <GroupContext value={group}>{children}</GroupContext>;
}

/** One line that takes all the width it is given. */
export function GroupedText({
  children,
  role = 'bodyMedium',
  style,
  minFontSize = 12,
}: {
  children: string;
  role?: TextRole;
  style?: TextStyle;
  minFontSize?: number;
}) {
  const theme = useTheme();
  const group = useContext(GroupContext);
  const { setSize } = group;
  const { fontScale } = useWindowDimensions();
  const member = useId();
  const [room, setRoom] = useState(Infinity);
  const [needed, setNeeded] = useState(0);
  const look = { ...theme.text[role], ...style, lineHeight: undefined };
  const { fontSize = 16 } = look;

  const fitting = needed > room ? Math.floor((fontSize * room) / needed) : fontSize;
  // The limit is meant as it is drawn. Otherwise much larger text would be cut off.
  const ownSize = Math.max(minFontSize / fontScale, fitting);
  useEffect(() => {
    setSize(member, ownSize);
    return () => setSize(member, Infinity);
  }, [member, ownSize, setSize]);

  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <WidthProbe text={children} style={look} onWidth={setNeeded} />
      <AppText
        role={role}
        numberOfLines={1}
        style={[look, { fontSize: Math.min(ownSize, group.size) }]}
      >
        {children}
      </AppText>
    </View>
  );
}
