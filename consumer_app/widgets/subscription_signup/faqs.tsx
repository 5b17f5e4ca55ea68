import { StyleSheet, View } from 'react-native';
import { argb, disabledGrey, separatorGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

export interface Question {
  readonly question: string;
  readonly answer: string;
}

interface FaqsColors {
  readonly background?: string;
  readonly button: string;
  readonly separator: string;
}

const colorsFromVariant = {
  dark: { background: separatorGrey, button: argb(0xffffffff), separator: disabledGrey },
  light: { button: separatorGrey, separator: separatorGrey },
} satisfies Record<string, FaqsColors>;

/** Questions that open to show their answers. Has its own horizontal padding. */
export function Faqs({
  title,
  questions,
  variant = 'light',
  showBottomSeparator = false,
}: {
  title?: string;
  questions: readonly Question[];
  variant?: keyof typeof colorsFromVariant;
  showBottomSeparator?: boolean;
}) {
  const marginHorizontal = useHorizontalPagePadding();
  const colors: FaqsColors = colorsFromVariant[variant];
  return (
    <View style={{ backgroundColor: colors.background }}>
      {title !== undefined && (
        <AppText role="displaySmall" isHeading style={[styles.title, { marginHorizontal }]}>
          {title}
        </AppText>
      )}
      {questions.map((each) => (
        <WineCellaroFaq key={each.question} {...each} colors={colors} />
      ))}
      {showBottomSeparator && (
        <View style={[styles.end, { marginHorizontal }]}>
          <Separator color={colors.separator} />
        </View>
      )}
    </View>
  );
}

function WineCellaroFaq({ question, answer, colors }: Question & { colors: FaqsColors }) {
  const marginHorizontal = useHorizontalPagePadding();
  return (
    <View>
      <View style={{ marginHorizontal }}>
        <Separator color={colors.separator} />
      </View>
      <SectionExpansionTile
        title={question}
        margin={{ marginHorizontal }}
        buttonColor={colors.button}
      >
        <AppText style={{ marginHorizontal }}>{answer}</AppText>
      </SectionExpansionTile>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 40, marginBottom: 16 },
  end: { marginBottom: 24 },
});
