import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { IOSNativeProps } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react-native';
import { datePicker } from './date_picker';

const mockPickerProps: IOSNativeProps[] = [];
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default(props: IOSNativeProps) {
    mockPickerProps.push(props);
    return null;
  },
  DateTimePickerAndroid: { open: jest.fn() },
}));

/**
 * Returns 15 January 1970 at the time of day of `shown`, as a picker on a British phone does. In that year, Britain
 * used UTC+1 even in winter.
 */
const pickedFrom = (shown: Date) =>
  new Date(Date.UTC(1970, 0, 15, shown.getUTCHours(), shown.getUTCMinutes()) - 3_600_000);

const limits = { minimum: new Date(1900, 0, 1), maximum: new Date(2026, 0, 1) };
const options = { value: new Date(1990, 0, 1), ...limits };

test('returns the selected day, even if the picker and JavaScript use different UTC offsets', async () => {
  jest.mocked(DateTimePickerAndroid.open).mockImplementation(({ value, onChange }) => {
    const date = pickedFrom(value);
    onChange?.({ type: 'set', nativeEvent: { timestamp: date.getTime(), utcOffset: 60 } }, date);
  });
  const onChange = jest.fn();
  await render(<datePicker.View {...options} onChange={onChange} />);
  const [{ value, onChange: pick }] = mockPickerProps as [IOSNativeProps];
  const date = pickedFrom(value);
  pick?.({ type: 'set', nativeEvent: { timestamp: date.getTime(), utcOffset: 60 } }, date);

  const expected = new Date(1970, 0, 15);
  expect(await datePicker.open?.(options)).toEqual(expected);
  expect(onChange).toHaveBeenCalledWith(expected);
});
