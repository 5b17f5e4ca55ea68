import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AppTheme } from '../../../app_theme_data';
import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import { argb, disabledGrey, textGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { createDoubleTapFilter } from '../../../shared/double_taps';
import { ButtonSize, ButtonType } from './button_enums';
import { BusyContent } from '../progress/busy_content';
import { PressableSurface } from './pressable_surface';
import { PaymentTapGuard } from './payment_tap_guard';
import { SurroundingStyle } from '../text/surrounding_style';
import { NarrowTextBounds } from '../text/text_bounds';
import { trackedTap } from './tracked_tap';
import { TextOrView } from '../text/text_or_view';

export interface CustomButtonProps {
  /** Plain text, auto-sized text and icons get their colour and size from the button. */
  children: ReactNode;
  /** The analytics event, tracked before `onPressed` is called. Presses of a disabled button aren't tracked. */
  eventName: string;
  eventProperties?: (() => EventProperties) | undefined;
  onPressed: (() => void) | null | undefined;
  type: ButtonType;
  /**
   * Prevents accidental payments: implies `ignoresDoubleTap`, and ignores taps just after a page or sheet has opened or
   * closed.
   */
  spendsMoney?: boolean;
  /**
   * Ignores the second tap of a double tap. Set if that tap would undo the first, or open a system dialog twice, such
   * as the share sheet.
   */
  ignoresDoubleTap?: boolean;
  /**
   * Fills the button with its colour, whatever its type. Set while the filter or sort order that was chosen with the
   * button is active.
   */
  applied?: boolean;
  borderColor?: string | undefined;
  borderThickness?: number;
  color?: string | undefined;
  disabled?: boolean;
  /** Shows a spinner instead of the content, and ignores taps unless `takesTapsWhileBusy` is set. */
  isBusy?: boolean | undefined;
  /**
   * Calls `onPressed` even while the spinner is shown. Set if a tap during this time adds another product, or must
   * still be sent to analytics.
   */
  takesTapsWhileBusy?: boolean;
  onDisablePressed?: (() => void) | undefined;
  showDisabled?: boolean;
  elevation?: number;
  selectedElevation?: number;
  size?: ButtonSize | undefined;
  textColor?: string | undefined;
  /** Required if the content has no text, such as an icon. */
  accessibilityLabel?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

const sizes = {
  [ButtonSize.large]: { fontSize: 20, horizontal: 24, vertical: 24 },
  [ButtonSize.medium]: { fontSize: 18, horizontal: 16, vertical: 16 },
  [ButtonSize.smallMedium]: { fontSize: 16, horizontal: 10, vertical: 16 },
  [ButtonSize.small]: { fontSize: 16, horizontal: 16, vertical: 8 },
  [ButtonSize.smallest]: { fontSize: 14, horizontal: 2, vertical: 6 },
};

const white = argb(0xffffffff);
const minTouchSize = 44;

function buttonStyles(
  props: CustomButtonProps,
  isPressed: boolean,
  isInert: boolean,
  theme: AppTheme,
) {
  const { applied, type, color, disabled = false, showDisabled = true, elevation = 0 } = props;
  if (!applied && type === ButtonType.icon) {
    return { foreground: isInert ? theme.colors.outline : (color ?? theme.colors.text), box: {} };
  }
  if (!applied && type === ButtonType.secondary) {
    const { borderColor = color ?? argb(0x8a000000), borderThickness = 1 } = props;
    return {
      foreground: isInert ? theme.colors.outline : (color ?? theme.colors.text),
      box: {
        borderWidth: borderThickness,
        borderColor: isInert ? theme.colors.divider : borderColor,
        borderRadius: theme.button.radius,
      },
    };
  }
  const height = isPressed ? (props.selectedElevation ?? elevation) : elevation;
  return {
    foreground: props.textColor ?? white,
    box: {
      backgroundColor: disabled && showDisabled ? disabledGrey : (color ?? theme.colors.indicator),
      borderRadius: 3,
      boxShadow: height > 0 ? `0px ${height}px ${height * 2}px ${argb(0x3d000000)}` : 'none',
    },
  };
}

/** The app's button. Tracks each press as an analytics event before it calls `onPressed`. */
export function CustomButton(props: CustomButtonProps) {
  if (!props.spendsMoney) return <BareButton {...props} />;
  return (
    <PaymentTapGuard>
      <BareButton {...props} ignoresDoubleTap />
    </PaymentTapGuard>
  );
}

function BareButton(props: CustomButtonProps) {
  const {
    children,
    isBusy = false,
    takesTapsWhileBusy = false,
    eventName,
    eventProperties,
    onPressed,
    applied,
    type,
    disabled = false,
    ignoresDoubleTap,
  } = props;
  const { onDisablePressed, accessibilityLabel, size = ButtonSize.medium, style } = props;
  const theme = useTheme();
  const [isPressed, setIsPressed] = useState(false);

  const [isFirstTap] = useState(createDoubleTapFilter);
  const trackAndPress = trackedTap({ eventName, eventProperties }, () => onPressed?.());
  const press = ignoresDoubleTap ? () => isFirstTap() && trackAndPress() : trackAndPress;
  const ignoresTaps = isBusy && !takesTapsWhileBusy;
  const handleOnPressed = disabled ? onDisablePressed : ignoresTaps ? undefined : press;

  const { fontSize, horizontal, vertical } = sizes[size];
  const isIcon = type === ButtonType.icon && !applied;
  const spinner =
    type === ButtonType.primary || applied ? (props.textColor ?? white) : (props.color ?? textGrey);
  const { foreground, box } = buttonStyles(props, isPressed, disabled && !onDisablePressed, theme);
  // The border's width is subtracted from the vertical padding, so that outlined buttons are as high as filled ones.
  const { borderWidth = 0 } = box;
  const label = { ...theme.text.labelLarge, fontSize, lineHeight: Math.ceil(fontSize * 1.2) };
  // At least the height of the spinner.
  const contentHeight = Math.max(label.lineHeight, 20);
  const defaultHeight = Math.max(theme.button.minHeight, contentHeight + 2 * vertical);
  const { height = defaultHeight } = StyleSheet.flatten(style) ?? {};

  return (
    <PressableSurface
      role="button"
      aria-label={accessibilityLabel}
      disabled={!handleOnPressed}
      onPress={handleOnPressed}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      slop={isIcon || typeof height !== 'number' ? 0 : Math.max(0, (minTouchSize - height) / 2)}
      style={[
        styles.button,
        isIcon
          ? styles.icon
          : {
              minHeight: theme.button.minHeight,
              paddingHorizontal: horizontal,
              paddingVertical: Math.max(0, vertical - borderWidth),
              ...(size === ButtonSize.small
                ? { minWidth: theme.button.minWidth, alignSelf: 'center' }
                : { alignSelf: 'stretch' }),
            },
        box,
        style,
      ]}
    >
      <SurroundingStyle
        value={{
          color: foreground,
          iconSize: isIcon ? fontSize * 1.33 : 24,
          text: { ...label, color: foreground, textAlign: 'center' },
        }}
      >
        <BusyContent
          isBusy={isBusy}
          color={spinner}
          style={[styles.content, { minHeight: contentHeight }]}
        >
          <NarrowTextBounds margins={2 * horizontal}>
            <TextOrView role="labelLarge" style={[label, styles.words, { color: foreground }]}>
              {children}
            </TextOrView>
          </NarrowTextBounds>
        </BusyContent>
      </SurroundingStyle>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  icon: { minWidth: minTouchSize, minHeight: minTouchSize },
  content: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  words: { maxWidth: '100%', textAlign: 'center' },
});
