import type { DatePicker } from './date_picker';

interface DatePickerFake extends DatePicker {
  /** The date that the customer picks in the system's dialog. `undefined` dismisses the dialog. */
  picked: Date | undefined;
  reset(): void;
}

export const datePicker: DatePickerFake = {
  picked: undefined,
  open: async () => datePicker.picked,
  View: () => null,
  reset() {
    datePicker.picked = undefined;
  },
};
