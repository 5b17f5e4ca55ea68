import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { strings } from '../../services/string_service';
import { deliveryTexts as texts } from '../../strings/uk/delivery_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CountedTextField } from '../ui_library/fields/counted_text_field';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

interface NoteProps {
  /** The note or gift message as it was last saved. */
  text: string | undefined;
  /** Closes the sheet, and returns the text. Called without a text if the customer cancels. */
  close: (text?: string) => void;
}

/** Sheet content: edits the note for the driver. Returns the note exactly as typed, including spaces at its ends. */
export function DriverNote({ text = '', close }: NoteProps) {
  const isStacked = useHasLargeText();
  const [note, setNote] = useState(text);
  return (
    <PaddedElement style={styles.sheet}>
      <AppText role="headlineMedium" isHeading>
        {texts.noteTitle}
      </AppText>
      <AppText>{texts.noteText}</AppText>
      <CountedTextField
        label={texts.noteTitle}
        value={note}
        maxLength={100}
        onChangeText={setNote}
      />
      <View style={[styles.buttons, !isStacked && styles.row]}>
        <CustomButton
          type={ButtonType.secondary}
          eventName="cancel_driver_notes"
          onPressed={() => close()}
          style={!isStacked && styles.half}
        >
          {strings.shared.cancel}
        </CustomButton>
        <CustomButton
          type={ButtonType.primary}
          eventName="save_driver_notes"
          onPressed={() => close(note)}
          style={!isStacked && styles.half}
        >
          {strings.shared.save}
        </CustomButton>
      </View>
    </PaddedElement>
  );
}

/** Sheet content: edits the message on a gift's label. */
export function GiftMessageSheet({ text = '', close }: NoteProps) {
  const [message, setMessage] = useState(text);
  return (
    <PaddedElement style={styles.sheet}>
      <AppText role="headlineMedium" isHeading style={styles.giftTitle}>
        {texts.giftTitle}
      </AppText>
      <AppText>{texts.giftText}</AppText>
      <AppText style={styles.label}>{texts.giftMessage}</AppText>
      <CountedTextField
        label={texts.giftMessage}
        value={message}
        maxLength={120}
        onChangeText={setMessage}
      />
      <CustomButton
        type={ButtonType.primary}
        eventName="save_gift_message"
        onPressed={() => close(message.trim())}
      >
        {texts.allDone}
      </CustomButton>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingVertical: 16 },
  giftTitle: { marginRight: 64 },
  label: { fontFamily: fonts.robotoBold },
  buttons: { gap: 16 },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
});
