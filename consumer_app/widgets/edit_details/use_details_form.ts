import { useRef } from 'react';
import type { CustomerDetailsBloc } from '../../blocs/customer_details_bloc';
import { CustomerDetailsEventUpdate } from '../../blocs/events/bloc_customer_details_event';
import { knownBirthday } from '../../services/customer_details';
import { strings } from '../../services/string_service';
import { detailsTexts as texts } from '../../strings/uk/account_texts';
import { useForm } from '../ui_library/fields/use_form';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { detailsRules, detailsToSave, emptyTexts } from './details_values';

export type DetailsForm = ReturnType<typeof useDetailsForm>;

/**
 * Returns the form with the customer's details. Submitting the form saves them. If the date of birth is missing, shows
 * a dialog instead of saving.
 */
export function useDetailsForm(bloc: CustomerDetailsBloc) {
  const sentValues = useRef<object>(undefined);
  const form = useForm({
    texts: emptyTexts,
    choices: { title: '', birthday: '' },
    rules: detailsRules,
    onSubmit(values) {
      if (bloc.isSaving) return;
      if (values.birthday || knownBirthday()) {
        sentValues.current = values;
        bloc.emitEvent(new CustomerDetailsEventUpdate(detailsToSave(values)));
        return;
      }
      const buttons = [{ label: strings.shared.ok }];
      void showAlertDialog({ content: texts.enterDateOfBirth, buttons });
    },
  });
  /**
   * True if the customer has changed a field since the details were last sent. In this case, the page stays open after
   * saving.
   */
  const hasUnsentChanges = () => form.values !== sentValues.current;
  return { ...form, hasUnsentChanges };
}
