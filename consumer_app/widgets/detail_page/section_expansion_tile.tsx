import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { iconGrey, separatorGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { Words } from '../ui_library/text/words';

/** A section that opens and closes below its title. */
export function SectionExpansionTile({
  title,
  children,
  initiallyExpanded = false,
  padded = false,
  onExpand,
  onExpansionChanged,
  margin,
  buttonColor = separatorGrey,
}: {
  title: ReactNode;
  children: ReactNode;
  initiallyExpanded?: boolean;
  padded?: boolean;
  onExpand?: () => void;
  onExpansionChanged?: (isExpanded: boolean) => void;
  margin?: StyleProp<ViewStyle>;
  buttonColor?: string;
}) {
  const [isExpanded, setIsExpanded] = useState(initiallyExpanded);
  const toggle = () => {
    setIsExpanded(!isExpanded);
    if (!isExpanded) onExpand?.();
    onExpansionChanged?.(!isExpanded);
  };
  return (
    <View>
      <PressableSurface
        role="button"
        aria-expanded={isExpanded}
        onPress={toggle}
        style={[styles.header, margin]}
      >
        <View style={styles.title}>
          <Words role="headlineMedium">{title}</Words>
        </View>
        <View style={[styles.button, { backgroundColor: buttonColor }]}>
          <AppIcon name={isExpanded ? 'minus' : 'plus'} color={iconGrey} />
        </View>
      </PressableSurface>
      {isExpanded && (
        <FadeInWidget milliseconds={200} style={[styles.body, padded && styles.padded]}>
          {children}
        </FadeInWidget>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  title: { flex: 1 },
  button: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { paddingTop: 16, paddingBottom: 4 },
  padded: { paddingHorizontal: 16 },
});
