import { StyleSheet, View } from 'react-native';
import type { CustomerDetailsBloc } from '../../blocs/customer_details_bloc';
import { CustomerDetailsEventUpdateProfilePicture } from '../../blocs/events/bloc_customer_details_event';
import { pickProfilePhoto } from '../../services/unsaved_details';
import type { PhotoSource } from '../../services/unsaved_details';
import { ImageService } from '../../services/image_service';
import { reportError } from '../../shared/error_reporter';
import { profilePhotoTexts as texts } from '../../strings/uk/account_texts';
import { reloadPictures } from '../pictures/picture_reloading';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { ImageSourcePicker } from './image_source_picker';
import type { DetailsValues } from './details_values';

/**
 * Shows whether the new photo was saved, and reloads all pictures. Also reloads them after a failure: if the response
 * was lost, the photo may have been saved.
 */
export function showUploadedPhoto(isUpdated: boolean): void {
  reloadPictures().catch(reportError);
  showSnackBar(isUpdated ? texts.updated : texts.failed);
}

/** Shows the customer's photo, with a button to replace it. */
export function EditPhoto({ bloc, typed }: { bloc: CustomerDetailsBloc; typed: DetailsValues }) {
  const change = async () => {
    const source = await showVariableModalBottomSheet<PhotoSource>((close) => (
      <ImageSourcePicker onSelected={close} />
    ));
    if (!source) return;
    const photo = await pickProfilePhoto(source, { ...typed });
    if (photo) bloc.emitEvent(new CustomerDetailsEventUpdateProfilePicture(photo));
    else if (photo === false) showSnackBar(texts.noCamera);
  };
  const isStacked = useHasLargeText();
  const changeOrShowError = () =>
    change().catch((error: unknown) => {
      reportError(error);
      showSnackBar(texts.failed);
    });
  return (
    <View style={[styles.row, isStacked && styles.stack]}>
      <View style={[styles.photo, !isStacked && styles.part]}>
        <CircularImage
          url={ImageService.instance().currentUserProfilePhoto()}
          diameter={48}
          margin={0}
        />
        <AppText style={styles.words}>{texts.takeOrAdd}</AppText>
      </View>
      <View style={!isStacked && styles.button}>
        <CustomButton
          type={ButtonType.primary}
          eventName="tap_add_profile_photo_button"
          accessibilityLabel={texts.add}
          isBusy={bloc.isUploading}
          onPressed={() => void changeOrShowError()}
        >
          {texts.add}
        </CustomButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
  stack: { flexDirection: 'column', alignItems: 'stretch' },
  photo: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
  part: { flex: 3 },
  button: { flex: 2 },
});
