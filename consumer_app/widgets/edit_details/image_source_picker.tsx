import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PhotoSource } from '../../services/unsaved_details';
import { profilePhotoTexts as texts } from '../../strings/uk/account_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { RadioRow } from '../ui_library/fields/radio_row';
import { PaddedElement } from '../ui_library/page/padded_element';

const sources = { camera: 'camera', library: 'photo_library' } as const;

/** Sheet content: chooses between taking a photo and picking an existing one. */
export function ImageSourcePicker({ onSelected }: { onSelected: (source: PhotoSource) => void }) {
  const [source, setSource] = useState<PhotoSource>('camera');
  const row = { groupValue: source, onChanged: setSource };
  return (
    <PaddedElement style={styles.sheet}>
      <RadioGroup label={texts.source}>
        <RadioRow<PhotoSource> {...row} value="camera" label={texts.camera} />
        <RadioRow<PhotoSource> {...row} value="library" label={texts.photos} />
      </RadioGroup>
      <CustomButton
        type={ButtonType.primary}
        eventName="select_profile_photo_source"
        eventProperties={() => ({ source: sources[source] })}
        onPressed={() => onSelected(source)}
      >
        {texts.select}
      </CustomButton>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 8, paddingVertical: 8 } });
