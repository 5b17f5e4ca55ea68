import { quizTexts } from '../../strings/uk/quiz_texts';
import { AppTextField } from '../ui_library/fields/app_text_field';

/** Where customers write whatever else they want to say. */
export const PollField = (props: { value: string; onChangeText: (text: string) => void }) => (
  <AppTextField
    {...props}
    lines={15}
    autoCapitalize="sentences"
    aria-label={quizTexts.pollHint}
    placeholder={quizTexts.pollHint}
  />
);
