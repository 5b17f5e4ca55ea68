import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { iconGrey, titleGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { SearchBarShadow } from './search_bar_shadow';
import { SearchTextInput } from './search_field';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AppText } from '../ui_library/text/app_text';

const icon = <AppIcon name="searchOff" size={22} color={iconGrey} style={{ marginLeft: 8 }} />;

/** A search field that filters the list on its page. */
export function PageSearchBar({
  value,
  onChanged,
  onSubmitted,
  hintText,
}: {
  value: string;
  onChanged: (text: string) => void;
  onSubmitted?: () => void;
  hintText: string;
}) {
  const [raised, setRaised] = useState(false);
  return (
    <SearchBarShadow raised={raised}>
      {icon}
      <SearchTextInput
        value={value}
        aria-label={hintText}
        placeholder={hintText}
        onChangeText={onChanged}
        onSubmitEditing={onSubmitted}
        onFocus={() => setRaised(true)}
        onBlur={() => setRaised(false)}
      />
    </SearchBarShadow>
  );
}

/** Looks like a search field, but opens the page in which the customer can type. */
export const PageSearchBarButton = ({
  hintText,
  onTap,
}: {
  hintText: string;
  onTap: () => void;
}) => (
  <PressableSurface role="button" onPress={onTap}>
    <SearchBarShadow raised={false}>
      {icon}
      <AppText style={styles.hint}>{hintText}</AppText>
    </SearchBarShadow>
  </PressableSurface>
);

const styles = StyleSheet.create({
  hint: { flex: 1, paddingHorizontal: 8, fontSize: 14, color: titleGrey },
});
