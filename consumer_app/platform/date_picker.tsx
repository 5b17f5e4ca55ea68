import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

interface DatePickerProps {
  readonly value: Date;
  readonly minimum: Date;
  readonly maximum: Date;
  readonly onChange: (date: Date) => void;
}

export interface DatePicker {
  /** Where the system has a dialog of its own; it answers nothing when it was dismissed. */
  readonly open?: (options: Omit<DatePickerProps, 'onChange'>) => Promise<Date | undefined>;
  /** Where a date is picked inside a dialog of ours. */
  readonly View: (props: DatePickerProps) => React.ReactNode;
}

const openAndroidDialog: DatePicker['open'] = ({ value, minimum, maximum }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      value,
      minimumDate: minimum,
      maximumDate: maximum,
      onChange: (event, date) => resolve(event.type === 'set' ? date : undefined),
    });
  });

export const datePicker: DatePicker = {
  ...(Platform.OS === 'android' && { open: openAndroidDialog }),
  View: ({ value, minimum, maximum, onChange }) => (
    <DateTimePicker
      value={value}
      minimumDate={minimum}
      maximumDate={maximum}
      display="spinner"
      onChange={(_, date) => date && onChange(date)}
    />
  ),
};
