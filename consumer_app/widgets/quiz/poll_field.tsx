import { useIsTablet } from '../../shared/theme_context';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { AppTextField } from '../ui_library/fields/app_text_field';

/** The field for anything else that the customer wants to tell the shop. */
export function PollField(props: {
  value: string;
  onChangeText: (text: string) => void;
  editable: boolean;
}) {
  const fontSize = useIsTablet() ? 17 : 15;
  return (
    <AppTextField
      {...props}
      lines={15}
      lineStyle={{ fontSize, lineHeight: 1.1 * fontSize }}
      autoCapitalize="sentences"
      aria-label={quizTexts.pollHint}
      placeholder={quizTexts.pollHint}
    />
  );
}
