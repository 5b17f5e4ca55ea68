import { createContext, useContext, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';
import { iconGrey, separatorGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';
import { TextOrView } from '../ui_library/text/text_or_view';
import { useSectionMargin } from './static_component';

const buttonSize = 48;
const gap = 16;

/** Called when a section opens. Scrolls the page if the section is too far down to show its content. */
export const RevealContext = createContext<(section: ViewInstance) => void>(() => {});

/** A section with a title that opens and closes it. */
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
  const section = useRef<ViewInstance>(null);
  const wasOpened = useRef(false);
  const reveal = useContext(RevealContext);
  const marginHorizontal = useSectionMargin();
  const toggle = () => {
    wasOpened.current = true;
    setIsExpanded(!isExpanded);
    if (!isExpanded) onExpand?.();
    onExpansionChanged?.(!isExpanded);
  };
  // Scrolls the page to this section, if necessary, after the customer has opened it. Runs again when the content has
  // loaded, since the page may have been too short to scroll before.
  const revealIfOpened = () => {
    if (wasOpened.current && section.current) reveal(section.current);
  };
  return (
    <View ref={section}>
      <PressableSurface
        role="button"
        aria-expanded={isExpanded}
        onPress={toggle}
        style={[styles.header, { marginHorizontal }, margin]}
      >
        <View style={styles.title}>
          <NarrowTextBounds margins={buttonSize + gap}>
            <TextOrView role="headlineMedium">{title}</TextOrView>
          </NarrowTextBounds>
        </View>
        <View style={[styles.button, { backgroundColor: buttonColor }]}>
          <AppIcon name={isExpanded ? 'minus' : 'plus'} color={iconGrey} />
        </View>
      </PressableSurface>
      {isExpanded && (
        <View onLayout={revealIfOpened}>
          <FadeInWidget milliseconds={200} style={[styles.body, padded && { marginHorizontal }]}>
            {children}
          </FadeInWidget>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap },
  title: { flex: 1 },
  button: {
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { paddingTop: 16, paddingBottom: 4 },
});
