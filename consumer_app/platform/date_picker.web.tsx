import type { DatePicker } from './date_picker';

const padded = (value: number) => String(value).padStart(2, '0');

const dayText = (date: Date) =>
  `${date.getFullYear()}-${padded(date.getMonth() + 1)}-${padded(date.getDate())}`;

function dayOf(text: string): Date | undefined {
  const [year, month, day] = text.split('-').map(Number);
  return year && month && day ? new Date(year, month - 1, day) : undefined;
}

export const datePicker: DatePicker = {
  View: ({ value, minimum, maximum, onChange }) => (
    <input
      type="date"
      defaultValue={dayText(value)}
      min={dayText(minimum)}
      max={dayText(maximum)}
      onChange={(event) => {
        const day = dayOf(event.target.value);
        if (day && day >= minimum && day <= maximum) onChange(day);
      }}
      style={{ font: 'inherit', padding: 12, width: '100%', boxSizing: 'border-box' }}
    />
  ),
};
