import { StyleSheet, Switch } from 'react-native';
import { disabledGrey, successGreen } from '../../../shared/app_colors';
import { CustomListTile } from './custom_list_tile';

/** Something that the customer turns on and off. */
export const SwitchTile = ({
  title,
  label = title,
  value,
  onChanged,
}: {
  title: string;
  /** For screen readers, where a heading above it says what it is about. */
  label?: string;
  value: boolean;
  onChanged: (value: boolean) => void;
}) => (
  <CustomListTile
    eventName={undefined}
    title={title}
    trailingWidth={64}
    trailing={
      <Switch
        accessibilityLabel={label}
        value={value}
        onValueChange={onChanged}
        trackColor={{ false: disabledGrey, true: successGreen }}
        thumbColor="white"
        {...whiteThumb}
        style={styles.toggle}
      />
    }
  />
);

// Browsers have another colour for a switch that is on. The types know only the props of phones.
const whiteThumb = { activeThumbColor: 'white' } as object;

const styles = StyleSheet.create({
  /** The height iOS gives its switches: a browser's are too small to touch without it. */
  toggle: { height: 31 },
});
