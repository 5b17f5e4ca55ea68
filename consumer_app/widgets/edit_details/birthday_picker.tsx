import { useState } from 'react';
import { datePicker } from '../../platform/date_picker';
import { strings } from '../../services/string_service';
import { AlertDialog, DialogButton } from '../ui_library/messages/alert_dialog';
import { showDialog } from '../ui_library/messages/dialog';

const firstDate = new Date(1900, 0, 1);

/** Returns a date between 1900 and today, or `undefined` if the customer cancels. */
export function showBirthdayPicker(selectedDate: Date): Promise<Date | undefined> {
  const limits = { minimum: firstDate, maximum: new Date() };
  if (datePicker.open) return datePicker.open({ value: selectedDate, ...limits });
  return showDialog<Date>((close) => (
    <BirthdayDialog selectedDate={selectedDate} {...limits} close={close} />
  ));
}

function BirthdayDialog({
  selectedDate,
  minimum,
  maximum,
  close,
}: {
  selectedDate: Date;
  minimum: Date;
  maximum: Date;
  close: (date?: Date) => void;
}) {
  const [date, setDate] = useState(selectedDate);
  return (
    <AlertDialog
      content={
        <datePicker.View value={date} minimum={minimum} maximum={maximum} onChange={setDate} />
      }
      actions={
        <>
          <DialogButton label={strings.shared.cancel} onPressed={() => close()} />
          <DialogButton label={strings.shared.ok} onPressed={() => close(date)} />
        </>
      }
    />
  );
}
