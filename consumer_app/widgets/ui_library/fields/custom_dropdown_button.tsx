import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HostInstance } from 'react-native';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { argb, textGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { AppIcon } from '../../icons/app_icon';
import { DropdownMenu } from './dropdown_menu';
import type { DropdownMenuItem } from './dropdown_menu';
import { PressableSurface } from '../buttons/pressable_surface';
import { TextOrView } from '../text/text_or_view';

export type { DropdownMenuItem } from './dropdown_menu';

export function CustomDropdownButton<T>({
  value,
  items,
  onChanged,
  hint,
  boxed = true,
  color = textGrey,
  borderColor = argb(0x42000000),
  isExpanded = true,
  disabled = false,
  label,
}: {
  value: T | undefined;
  items: readonly DropdownMenuItem<T>[];
  onChanged: (value: T) => void;
  /** The text shown while no item is selected. */
  hint?: string;
  boxed?: boolean;
  color?: string;
  borderColor?: string | undefined;
  isExpanded?: boolean;
  disabled?: boolean;
  /**
   * The name of the list for screen readers. Also the visible text while no item is selected, if there is no `hint`.
   */
  label?: string;
}) {
  const { colors } = useTheme();
  const button = useRef<HostInstance>(null);
  const selected = items.find((item) => item.value === value);
  const contentColor = disabled ? colors.outline : color;

  // True while the menu is open. Prevents a double tap from opening it twice.
  const isOpen = useRef(false);
  const open = () => {
    if (isOpen.current) return;
    isOpen.current = true;
    button.current?.measureInWindow((x, y, width, height) => {
      const choice = rootNavigator.show<DropdownMenuItem<T>>('dropdown', (close) => (
        <DropdownMenu
          anchor={{ x, y, width, height }}
          items={items}
          value={value}
          label={label ?? hint}
          color={color}
          onChosen={close}
          onDismissed={() => close()}
        />
      ));
      void choice.then((item) => {
        isOpen.current = false;
        if (item) onChanged(item.value);
      });
    });
  };

  // If the selected value is no longer among the items, show the hint.
  const visibleText = selected?.text ?? hint ?? label ?? '';
  const name =
    label === undefined || visibleText.startsWith(label) ? visibleText : `${label}, ${visibleText}`;
  return (
    <View ref={button} style={!isExpanded && styles.narrow}>
      <PressableSurface
        role="combobox"
        aria-label={name}
        aria-expanded={false}
        disabled={disabled || items.length === 0}
        onPress={open}
        style={[styles.button, boxed && [styles.box, { borderColor }]]}
      >
        <View style={isExpanded ? styles.fill : styles.shrinking}>
          <TextOrView style={{ color: contentColor }}>{selected?.child ?? visibleText}</TextOrView>
        </View>
        <AppIcon name="chevronDown" size={20} color={contentColor} />
      </PressableSurface>
    </View>
  );
}

const styles = StyleSheet.create({
  narrow: { alignSelf: 'flex-start', maxWidth: '100%' },
  button: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  box: {
    minHeight: 50,
    padding: 8,
    borderWidth: 1,
    borderRadius: 3,
    backgroundColor: argb(0xffffffff),
  },
  fill: { flex: 1 },
  shrinking: { flexShrink: 1 },
});
