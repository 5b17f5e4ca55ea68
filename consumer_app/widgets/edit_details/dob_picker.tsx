import { fonts } from '../../app_theme_data';
import { knownBirthday } from '../../services/customer_details';
import { FormatService } from '../../services/format_service';
import { brandBlue } from '../../shared/app_colors';
import { localDayText, parseDateText } from '../../shared/date_text';
import { detailsTexts as texts } from '../../strings/uk/account_texts';
import { showBirthdayPicker } from './birthday_picker';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { AppText } from '../ui_library/text/app_text';

/** The date at which the calendar opens if the customer's birthday is unknown. */
const usualBirthday = new Date(1990, 0, 1);

/** Shows the customer's date of birth, and changes it. */
export function DateOfBirthPicker({
  chosen,
  disabled,
  onChosen,
}: {
  /** Format: 1990-01-01. Empty if the customer hasn't chosen a date on this page. */
  chosen: string;
  disabled: boolean;
  onChosen: (day: string) => void;
}) {
  const date = parseDateText(chosen) ?? knownBirthday();
  const choose = async () => {
    const picked = await showBirthdayPicker(date ?? usualBirthday);
    if (picked) onChosen(localDayText(picked));
  };
  return (
    <ActionListTile
      eventName="change_date_of_birth"
      onTap={disabled ? undefined : () => void choose()}
      richText={
        <AppText style={{ fontFamily: fonts.robotoBold }}>
          {texts.dateOfBirth}
          <AppText style={{ color: brandBlue }}>
            {date ? FormatService.instance().longDate.format(date) : texts.noDateOfBirth}
          </AppText>
        </AppText>
      }
    />
  );
}
