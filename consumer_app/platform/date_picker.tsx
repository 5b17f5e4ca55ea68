import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';
import { dayOf } from '../shared/date_text';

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

/**
 * The system's pickers keep the time of day. They know when summer time was in force in each year and
 * JavaScript does not, so it would take a midnight of theirs for the day before.
 */
function noonOf(day: Date): Date {
  const noon = dayOf(day);
  noon.setHours(12);
  return noon;
}

const openAndroidDialog: DatePicker['open'] = ({ value, minimum, maximum }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      value: noonOf(value),
      minimumDate: minimum,
      maximumDate: maximum,
      onChange: (event, date) => resolve(event.type === 'set' && date ? dayOf(date) : undefined),
    });
  });

function DateWheels({ value, minimum, maximum, onChange }: DatePickerProps) {
  const [shown, setShown] = useState(() => noonOf(value));
  return (
    <DateTimePicker
      value={shown}
      minimumDate={minimum}
      maximumDate={maximum}
      display="spinner"
      onChange={(_, date) => {
        if (!date) return;
        setShown(date);
        onChange(dayOf(date));
      }}
    />
  );
}

export const datePicker: DatePicker = {
  ...(Platform.OS === 'android' && { open: openAndroidDialog }),
  View: DateWheels,
};
