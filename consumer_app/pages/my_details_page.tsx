import { useEffect, useEffectEvent } from 'react';
import { CustomerDetailsBloc } from '../blocs/customer_details_bloc';
import {
  CustomerDetailsEventFetch,
  CustomerDetailsEventUpdateProfilePicture,
} from '../blocs/events/bloc_customer_details_event';
import { recoverDetails } from '../services/unsaved_details';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { reportError } from '../shared/error_reporter';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { detailsTexts as texts } from '../strings/uk/account_texts';
import { customerProvider } from '../top_level_providers';
import { Details } from '../widgets/edit_details/details';
import { EditPhoto, showUploadedPhoto } from '../widgets/edit_details/edit_photo';
import { useDetailsForm } from '../widgets/edit_details/use_details_form';
import type { DetailsForm } from '../widgets/edit_details/use_details_form';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { BottomBar } from '../widgets/ui_library/page/bottom_bar';
import { useHasKeyboard } from '../widgets/ui_library/page/follow_keyboard';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { Separator } from '../widgets/ui_library/rows/separator';

/**
 * Edits the customer's photo, name, birthday and contact details. Closes once all changes in the form are saved, and
 * returns a message for the caller to show.
 */
export function MyDetailsPage({ close }: Closable<string>) {
  usePageAnalytics({ pageName: 'my_details' });
  const bloc = useOwnedBloc(
    () => new CustomerDetailsBloc(showUploadedPhoto),
    () => new CustomerDetailsEventFetch(),
  );
  const { state } = useBlocState(bloc);
  const customer = useProvider(customerProvider);
  const form = useDetailsForm(bloc);
  const finish = () =>
    form.hasUnsentChanges() ? showSnackBar(texts.updated) : close(texts.updated);
  useBlocEffect(bloc, ({ detailsUpdated }) => detailsUpdated && finish(), { replay: false });
  useRecoveredDetails(bloc, form);

  const isClosing = state?.detailsUpdated === true && !form.hasUnsentChanges();
  const isBusy = bloc.isSaving || isClosing;
  const hasKeyboard = useHasKeyboard();
  const save = (
    <CustomButton
      type={ButtonType.primary}
      eventName="my_details_save_changes"
      accessibilityLabel={strings.shared.saveChanges}
      isBusy={isBusy}
      onPressed={form.submit}
    >
      {strings.shared.saveChanges}
    </CustomButton>
  );
  return (
    // While the keyboard is open, show the save button at the end of the form: on iOS, the keyboard would cover the
    // footer.
    <ScrollPage title={texts.title} footer={!hasKeyboard && <BottomBar>{save}</BottomBar>}>
      <Separator />
      <EditPhoto bloc={bloc} typed={form.values} />
      {customer && <Details form={form} customer={customer} isSaving={isBusy} />}
      {hasKeyboard && save}
    </ScrollPage>
  );
}

/**
 * Restores the typed details and the new photo if Android has terminated the app while the camera or the photo picker
 * was open.
 */
function useRecoveredDetails(bloc: CustomerDetailsBloc, form: DetailsForm): void {
  const recover = useEffectEvent(async () => {
    const recovered = await recoverDetails();
    if (!recovered) return;
    form.fill(recovered.typed);
    if (recovered.photo)
      bloc.emitEvent(new CustomerDetailsEventUpdateProfilePicture(recovered.photo));
  });
  useEffect(() => void recover().catch(reportError), []);
}
