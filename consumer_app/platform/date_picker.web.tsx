import { localDayText, parseDateText } from '../shared/date_text';
import type { DatePicker } from './date_picker';

export const datePicker: DatePicker = {
  View: ({ value, minimum, maximum, onChange }) => (
    <input
      type="date"
      defaultValue={localDayText(value)}
      min={localDayText(minimum)}
      max={localDayText(maximum)}
      onChange={(event) => {
        const day = parseDateText(event.target.value);
        if (day && day >= minimum && day <= maximum) onChange(day);
      }}
      style={{ font: 'inherit', padding: 12, width: '100%', boxSizing: 'border-box' }}
    />
  ),
};
