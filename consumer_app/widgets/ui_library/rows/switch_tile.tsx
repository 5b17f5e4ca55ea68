import { StyleSheet, Switch } from 'react-native';
import { disabledGrey, successGreen } from '../../../shared/app_colors';
import { CustomListTile } from './custom_list_tile';

export const SwitchTile = ({
  title,
  label = title,
  value,
  onChanged,
}: {
  title: string;
  /**
   * The name of the switch for screen readers. Set if the title only makes sense together with the heading above it.
   */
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

// Makes the thumb of a switch white while the switch is on. Only browsers need this prop. React Native's types lack it.
const whiteThumb = { activeThumbColor: 'white' } as object;

const styles = StyleSheet.create({
  /** The height of a switch on iOS. Also set for browsers, in which switches would otherwise be too small to tap. */
  toggle: { height: 31 },
});
