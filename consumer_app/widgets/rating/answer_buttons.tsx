import { StyleSheet } from 'react-native';
import { brandBlue, separatorGrey } from '../../shared/app_colors';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { AppText } from '../ui_library/text/app_text';

const answers = [
  { value: false, label: texts.no, name: 'no' },
  { value: true, label: texts.yes, name: 'yes' },
];

/** Asks whether the customer would buy the product again. */
export const AnswerButtons = ({
  question,
  answer,
  onAnswer,
}: {
  question: string;
  answer: boolean | undefined;
  onAnswer: (answer: boolean) => void;
}) => (
  <RadioGroup label={question} style={styles.row}>
    {answers.map(({ value, label, name }) => {
      const isChosen = value === answer;
      const eventProperties = () => ({ would_buy_again: name, path: 'review_bottom_sheet' });
      return (
        <PressableSurface
          key={name}
          role="radio"
          aria-checked={isChosen}
          onPress={trackedTap({ eventName: 'toggle_would_buy_again', eventProperties }, () =>
            onAnswer(value),
          )}
          slop={2}
          style={[styles.button, { backgroundColor: isChosen ? brandBlue : separatorGrey }]}
        >
          <AppText role="labelLarge" style={{ color: isChosen ? 'white' : brandBlue }}>
            {label}
          </AppText>
        </PressableSurface>
      );
    })}
  </RadioGroup>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  button: {
    minWidth: 85,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 3,
  },
});
