import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OnboardingItem } from '../../blocs/onboarding_bloc';
import { argb, iconGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { onboardingTexts as texts } from '../../strings/uk/onboarding_texts';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

export const tourBlue = argb(0xff2e4f77);

/** Removes the spaces around line breaks: they would shift the centred lines sideways. */
const centred = (title: string) => title.replaceAll(' \n ', '\n');

/** The first page of the tour. */
export const OnboardingIntro = () => (
  <TourPage>
    <AutoSizeText role="displayLarge" isTitle maxLines={3} style={[styles.title, styles.welcome]}>
      {centred(texts.welcome)}
    </AutoSizeText>
    <AutoSizeText role="titleMedium" maxLines={3} style={styles.text}>
      {texts.introduction}
    </AutoSizeText>
  </TourPage>
);

export const FeatureInfo = ({ title, description }: OnboardingItem) => (
  <TourPage>
    <AutoSizeText role="displayLarge" isTitle maxLines={4} style={styles.title}>
      {centred(title)}
    </AutoSizeText>
    <AutoSizeText role="titleMedium" maxLines={5} style={[styles.text, styles.description]}>
      {description}
    </AutoSizeText>
  </TourPage>
);

/** A page of the tour, with its texts at the bottom. Scrolls if large text doesn't fit. */
function TourPage({ children }: { children: ReactNode }) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.page, { paddingHorizontal }]}
    >
      <View style={styles.texts}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'flex-end' },
  texts: { width: '100%', maxWidth: 600, alignSelf: 'center', gap: 8 },
  // The line height is smaller than the font, so letters such as "g" need padding below the last line.
  title: {
    paddingBottom: 8,
    fontSize: 40,
    lineHeight: 40 * 0.95,
    color: tourBlue,
    textAlign: 'center',
  },
  welcome: { fontSize: 42, lineHeight: 42 * 0.95 },
  text: { fontSize: 18, lineHeight: 18 * 1.13, color: iconGrey, textAlign: 'center' },
  description: { fontSize: 16, lineHeight: 16 * 1.13 },
});
