import { AppText } from './app_text';
import { ButtonFetchingIndicator } from '../progress/fetching_indicator';

/** The words of a large button, or a spinner while it is busy. */
export function LargeLabel({ text, isBusy }: { text: string; isBusy: boolean }) {
  if (isBusy) return <ButtonFetchingIndicator color="white" />;
  return (
    <AppText
      role="labelLarge"
      allowFontScaling={false}
      style={{ fontSize: 18, color: 'white', textAlign: 'center' }}
    >
      {text}
    </AppText>
  );
}
