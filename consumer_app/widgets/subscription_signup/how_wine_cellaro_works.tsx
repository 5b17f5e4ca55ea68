import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Picture } from '../../images';
import { signupDrawings } from '../../images/signup_drawings';
import { separatorGrey } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { wineCellaroTexts as texts } from '../../strings/uk/wine_cellaro_texts';
import { AppIcon } from '../icons/app_icon';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { Drawing } from '../pictures/drawing';

const steps = [
  { ...texts.quiz, picture: signupDrawings.takeTheQuiz },
  { ...texts.look, picture: signupDrawings.takeALook },
  { ...texts.delivery, picture: signupDrawings.delivered },
];

/** Explains in three steps how Wine Cellaro works. The steps are side by side on tablets, and stacked on phones. */
export function HowWineCellaroWorks() {
  const isTablet = useIsTablet();
  return (
    <View style={styles.section}>
      <AppText role="displaySmall" isHeading>
        {texts.howItWorks}
      </AppText>
      <View style={isTablet ? styles.row : styles.column}>
        {steps.map((step, index) => (
          <Fragment key={step.title}>
            {index > 0 && (
              <AppIcon
                name="howItWorksArrow"
                size={isTablet ? 72 : 32}
                color={separatorGrey}
                style={isTablet ? styles.sideways : styles.down}
              />
            )}
            {isTablet ? <TallStep {...step} /> : <WideStep {...step} />}
          </Fragment>
        ))}
      </View>
    </View>
  );
}

interface Step {
  title: string;
  text: string;
  picture: Picture;
}

const TallStep = ({ picture, text, title }: Step) => (
  <View style={styles.tall}>
    <Drawing picture={picture} />
    <NarrowTextBounds share={1 / 4}>
      <AppText role="titleSmall" style={styles.centred}>
        {title}
      </AppText>
      <AppText style={styles.centred}>{text}</AppText>
    </NarrowTextBounds>
  </View>
);

function WideStep({ picture, text, title }: Step) {
  const isStacked = useHasLargeText();
  return (
    <View style={isStacked ? styles.stack : styles.wide}>
      <Drawing picture={picture} height={96} />
      <View style={!isStacked && styles.texts}>
        <AppText role="titleSmall" style={styles.centred}>
          {title}
        </AppText>
        <AppText style={styles.centred}>{text}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 24 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  column: { gap: 16 },
  sideways: { marginTop: 44, transform: [{ rotate: '-90deg' }] },
  down: { alignItems: 'center' },
  tall: { flex: 1, alignItems: 'center', gap: 16 },
  wide: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 16 },
  centred: { textAlign: 'center' },
});
