import { StyleSheet, View } from 'react-native';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { SecondTapGuard } from '../ui_library/buttons/second_tap_guard';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextRoom, useHasLargeText } from '../ui_library/text/text_room';
import { TallPicture } from './tall_picture';

const pictureHeight = 175;

/** Something to do until the first case comes. */
export function Suggestion({
  title,
  text,
  picture,
  isPictureFirst = false,
  button,
  eventName,
  onPressed,
}: {
  title: string;
  text: string;
  picture: string;
  isPictureFirst?: boolean;
  button: string;
  eventName: string;
  onPressed: () => void;
}) {
  const isStacked = useHasLargeText();
  return (
    <View
      style={[styles.suggestion, !isStacked && (isPictureFirst ? styles.reversed : styles.row)]}
    >
      <NarrowTextRoom margins={isStacked ? 0 : (pictureHeight * 2) / 3 + 16}>
        <View style={[styles.texts, !isStacked && styles.beside]}>
          <AppText role="headlineMedium">{title}</AppText>
          <AppText>{text}</AppText>
          <SecondTapGuard>
            <CustomButton type={ButtonType.primary} eventName={eventName} onPressed={onPressed}>
              {button}
            </CustomButton>
          </SecondTapGuard>
        </View>
      </NarrowTextRoom>
      <TallPicture address={picture} height={pictureHeight} />
    </View>
  );
}

const styles = StyleSheet.create({
  suggestion: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  reversed: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'flex-end' },
  texts: { gap: 16 },
  beside: { flexShrink: 1, flexGrow: 1, maxWidth: 300 },
});
