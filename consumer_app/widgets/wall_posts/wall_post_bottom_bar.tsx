import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { Animated } from 'react-native';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { useScreenReader } from '../ui_library/use_screen_reader';

/**
 * The button to write a post. Scrolling down hides it, to leave more space for the posts, and scrolling up shows it
 * again. Keyboards and screen readers can always reach it.
 */
export function WallPostBottomBar({
  offset,
  label,
  disabled,
  onPress,
}: {
  /** The scroll position of the posts. */
  offset: Animated.Value;
  label: string;
  disabled: boolean;
  onPress: () => void;
}) {
  const isScrolledBack = useIsScrolledBack(offset);
  const hasScreenReader = useScreenReader();
  const { focusHandlers, hasKeyboardFocus } = useKeyboardWithin();
  const isVisible = isScrolledBack || hasScreenReader || hasKeyboardFocus;
  return (
    <View {...focusHandlers}>
      <BottomBar isCollapsed={!isVisible}>
        <CustomButton
          type={ButtonType.primary}
          eventName="show_post_comment_bottom_sheet"
          eventProperties={() => ({ path: 'wall_post_bottom_bar' })}
          disabled={disabled}
          onPressed={onPress}
        >
          <AutoSizeText minFontSize={12}>{label}</AutoSizeText>
        </CustomButton>
      </BottomBar>
    </View>
  );
}

/** Returns false after the customer has scrolled down, until they scroll up. */
function useIsScrolledBack(offset: Animated.Value): boolean {
  const [isBack, setIsBack] = useState(true);
  useEffect(() => {
    let previous = 0;
    const id = offset.addListener(({ value }) => {
      // On iOS, a list that is pulled beyond its top springs back. Don't treat this movement as scrolling down.
      const position = Math.max(0, value);
      if (position !== previous) setIsBack(position < previous);
      previous = position;
    });
    return () => offset.removeListener(id);
  }, [offset]);
  return isBack;
}
