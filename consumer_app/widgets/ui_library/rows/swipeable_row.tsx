import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { systemBack } from '../../../platform/system_back';
import { darkGrey } from '../../../shared/app_colors';
import { moveFocus } from '../../sheet/move_focus';
import { PressableSurface } from '../buttons/pressable_surface';
import { useReducedMotion } from '../motion/motion';
import { AutoSizeText } from '../text/auto_size_text';
import { useHasLargeText, useTextBounds } from '../text/text_bounds';
import { textSize } from '../text/text_size';
import { RowSwipe } from './row_swipe';
import type { RowPhase } from './row_swipe';

export interface SwipeableRowAction {
  readonly label: string;
  readonly color?: string;
  readonly onPress: () => void;
}

/**
 * A row that the customer swipes to reveal its actions. It closes again when the page scrolls, and on the
 * system's back action.
 */
export function SwipeableRow({
  scrollOffset,
  actions,
  actionShare = 0.22,
  gap = 0,
  onSwipedAway,
  opensByTap = false,
  trailing,
  children,
}: {
  scrollOffset: Animated.Value;
  actions: readonly SwipeableRowAction[];
  /** The share of the row's width that each action takes up. */
  actionShare?: number;
  /** The space before the first action, and above and below all actions. */
  gap?: number;
  /**
   * Called after the customer has swiped the row off the screen. If not set, swipes can only open and close the row.
   */
  onSwipedAway?: () => void;
  /** Also reveals the actions when the row is tapped. Keyboards and screen readers need this. */
  opensByTap?: boolean;
  /** Shown at the end of the row, such as a label. A tap on it doesn't reveal the actions. */
  trailing?: ReactNode;
  children: ReactNode;
}) {
  const isMotionReduced = useReducedMotion();
  const isStacked = useHasLargeText();
  const [phase, setPhase] = useState<RowPhase>('closed');
  const [swipe] = useState(() => new RowSwipe(setPhase));
  const [width, setWidth] = useState(0);
  const rowButton = useRef<ComponentRef<typeof View>>(null);
  const navigation = useContext(NavigationContext);
  const openShare = actions.length * actionShare;
  useEffect(() => swipe.update({ openShare, onSwipedAway }, isMotionReduced));
  useEffect(() => {
    if (phase !== 'open') return;
    const listener = scrollOffset.addListener(swipe.close);
    const stopBack = systemBack.listen(() => {
      if (navigation?.isFocused() === false) return false;
      // The actions disappear when the row closes. Move the focus from them to the row.
      moveFocus(rowButton.current);
      swipe.close();
      return true;
    });
    return () => {
      scrollOffset.removeListener(listener);
      stopBack();
    };
  }, [navigation, phase, scrollOffset, swipe]);

  const buttonWidth = width * actionShare - gap;
  const { textScale } = useTextBounds();
  // Use one font size for all actions, at which the longest word of their labels fits.
  const labels = actions.map((action) => action.label).join(' ');
  const fontSize = textSize({}, labels, { textScale, width: buttonWidth - 2 * buttonPadding });

  const isClosed = phase === 'closed';
  const canOpen = actions.length > 0;
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        if (phase === 'removed') return;
        swipe.measure(nativeEvent.layout);
        setWidth(nativeEvent.layout.width);
      }}
      style={[styles.row, phase === 'removed' && { height: swipe.height }]}
    >
      <Animated.View
        {...(canOpen && swipe.panHandlers)}
        style={[
          !isStacked && styles.front,
          verticalScrollOnly,
          !isClosed && styles.inert,
          { transform: [{ translateX: swipe.x }] },
        ]}
      >
        {canOpen && opensByTap ? (
          <PressableSurface
            ref={rowButton}
            role="button"
            aria-expanded={!isClosed}
            onPress={swipe.toggle}
            style={!isStacked && styles.content}
          >
            {children}
          </PressableSurface>
        ) : (
          <View style={!isStacked && styles.content}>{children}</View>
        )}
        {trailing}
      </Animated.View>
      {!isClosed && (
        <Animated.View
          style={[
            styles.actions,
            { top: gap, bottom: gap, backgroundColor: actions.at(-1)?.color ?? darkGrey },
            { transform: [{ translateX: Animated.add(swipe.x, width + gap) }] },
          ]}
        >
          {actions.map(({ label: name, color = darkGrey, onPress }) => (
            <PressableSurface
              key={name}
              role="button"
              onPress={() => {
                // The actions disappear when the row closes. Move the focus from them to the row.
                moveFocus(rowButton.current);
                swipe.close();
                onPress();
              }}
              style={[styles.button, { width: buttonWidth, backgroundColor: color }]}
            >
              <AutoSizeText style={[styles.label, { fontSize }]}>{name}</AutoSizeText>
            </PressableSurface>
          ))}
        </Animated.View>
      )}
    </Animated.View>
  );
}

// Prevents browsers from scrolling sideways, so that the row can follow horizontal swipes.
const verticalScrollOnly = Platform.OS === 'web' && ({ touchAction: 'pan-y' } as ViewStyle);

const buttonPadding = 4;

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  front: { flexDirection: 'row' },
  content: { flex: 1 },
  // While the row is open, its own controls ignore taps: a tap only closes the row.
  inert: { pointerEvents: 'box-only' },
  actions: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: buttonPadding,
  },
  label: { color: 'white' },
});
