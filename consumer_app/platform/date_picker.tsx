import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';
import { startOfDay } from '../shared/date_text';

interface DatePickerProps {
  readonly value: Date;
  readonly minimum: Date;
  readonly maximum: Date;
  readonly onChange: (date: Date) => void;
}

export interface DatePicker {
  /**
   * Opens the system's date dialog. Missing on platforms that have none. Returns `undefined` if the customer dismisses
   * the dialog.
   */
  readonly open?: (options: Omit<DatePickerProps, 'onChange'>) => Promise<Date | undefined>;
  /** A date picker for platforms without a date dialog. Show it in one of the app's own dialogs. */
  readonly View: (props: DatePickerProps) => React.ReactNode;
}

/**
 * Returns noon of the day, to pass to a picker. For past years, the picker and JavaScript can differ by an hour, so
 * midnight could become the day before.
 */
function noonOf(day: Date): Date {
  const noon = startOfDay(day);
  noon.setHours(12);
  return noon;
}

const openAndroidDialog: DatePicker['open'] = ({ value, minimum, maximum }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      value: noonOf(value),
      minimumDate: minimum,
      maximumDate: maximum,
      onChange: (event, date) =>
        resolve(event.type === 'set' && date ? startOfDay(date) : undefined),
    });
  });

function DateWheels({ value, minimum, maximum, onChange }: DatePickerProps) {
  const [selected, setSelected] = useState(() => noonOf(value));
  return (
    <DateTimePicker
      value={selected}
      minimumDate={minimum}
      maximumDate={maximum}
      display="spinner"
      onChange={(_, date) => {
        if (!date) return;
        setSelected(date);
        onChange(startOfDay(date));
      }}
    />
  );
}

export const datePicker: DatePicker = {
  ...(Platform.OS === 'android' && { open: openAndroidDialog }),
  View: DateWheels,
};
