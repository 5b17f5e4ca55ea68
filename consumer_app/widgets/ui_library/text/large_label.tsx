import { AppText } from './app_text';

export const LargeLabel = ({ text }: { text: string }) => (
  <AppText
    role="labelLarge"
    allowFontScaling={false}
    style={{ fontSize: 18, color: 'white', textAlign: 'center' }}
  >
    {text}
  </AppText>
);
