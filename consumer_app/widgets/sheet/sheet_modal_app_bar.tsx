import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { strings } from '../../services/string_service';
import { argb, darkGrey, separatorGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { SheetHandle } from './handle';
import { useSwitcher } from './height_adapting_animated_switcher';
import { useSheetFrame } from './sheet_frame';

const buttonSize = 48;
const halfTransparentGrey = argb(0x80eaeaea);

export interface SheetModalAppBarProps {
  title?: string;
  closeButton?: boolean;
  elevated?: boolean;
  /** Shows a back button, except on the first page of the sheet. */
  backButton?: boolean;
  /**
   * The colour of the bar. Must be dark enough for white buttons. By default, the bar is white and its buttons are
   * dark.
   */
  backgroundColor?: string | undefined;
}

/** The title bar of a sheet or dialog. To keep it in place, render it above a `SheetScrollView`. */
export function SheetModalAppBar({
  title,
  closeButton = false,
  elevated = false,
  backButton = false,
  backgroundColor,
}: SheetModalAppBarProps) {
  const frame = useSheetFrame();
  const switcher = useSwitcher();
  const isDialog = frame?.isDialog ?? false;
  const handleSpace = isDialog ? 0 : 16;
  // A dialog without a title still needs space for its close button.
  const barHeight = title !== undefined ? 56 : isDialog ? buttonSize : 16;
  const iconColor = backgroundColor === undefined ? darkGrey : 'white';
  const top = handleSpace + (barHeight - buttonSize) / 2;

  return (
    <View
      style={[
        styles.bar,
        { height: barHeight + handleSpace, backgroundColor: backgroundColor ?? 'white' },
        elevated && styles.elevated,
      ]}
    >
      {!isDialog && (
        <View style={styles.handle}>
          <SheetHandle
            color={backgroundColor === undefined ? separatorGrey : halfTransparentGrey}
          />
        </View>
      )}
      {title !== undefined && (
        <View style={[styles.title, { top: handleSpace }]}>
          <AutoSizeText role="bodyMedium" isHeading style={styles.titleText}>
            {title}
          </AutoSizeText>
        </View>
      )}
      {backButton && switcher?.canPop && (
        <BarButton
          icon="back"
          size={24}
          label={strings.kit.back}
          color={iconColor}
          onPress={switcher.pop}
          position={{ top, left: 4 }}
        />
      )}
      {(closeButton || isDialog) && (
        <BarButton
          icon="cross"
          size={30}
          label={strings.kit.close}
          color={iconColor}
          onPress={() => frame?.close()}
          position={{ top, right: 4 }}
        />
      )}
    </View>
  );
}

const BarButton = ({
  icon,
  size,
  label,
  color,
  onPress,
  position,
}: {
  icon: IconName;
  size: number;
  label: string;
  color: string;
  onPress: () => void;
  position: { top: number; left?: number; right?: number };
}) => (
  <PressableSurface
    role="button"
    aria-label={label}
    onPress={onPress}
    style={[styles.button, position]}
  >
    <AppIcon name={icon} size={size} color={color} />
  </PressableSurface>
);

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', zIndex: 1 },
  elevated: { boxShadow: `0px 2px 4px ${argb(0x33000000)}` },
  handle: { position: 'absolute', top: 16, left: 0, right: 0 },
  title: { position: 'absolute', bottom: 0, left: 56, right: 56, justifyContent: 'center' },
  titleText: { fontFamily: fonts.robotoBold, textAlign: 'center' },
  button: {
    position: 'absolute',
    width: buttonSize,
    height: buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
