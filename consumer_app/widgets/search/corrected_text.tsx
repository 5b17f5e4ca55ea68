import { Text, View } from 'react-native';
import type { SpellingSuggestion } from '../../model/search/search_page_result';
import { brandBlue } from '../../shared/app_colors';
import { searchTexts } from '../../strings/uk/search_texts';
import { fill, fillCount } from '../../shared/fill';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

const { noResultsFor, weFound } = searchTexts;

/** Explains that the results are for a corrected spelling of the customer's text. */
export const CorrectedText = ({
  suggestion: { correctedText = '', inputText = '' },
  total,
}: {
  suggestion: SpellingSuggestion;
  total: number;
}) => (
  <View>
    <AutoSizeText
      role="displaySmall"
      minFontSize={14}
      maxLines={useHasLargeText() ? 3 : 2}
      style={{ lineHeight: 24 }}
    >
      {fillCount(weFound, total)}
      <Text style={{ color: brandBlue }}>{`<${correctedText}>`}</Text>
    </AutoSizeText>
    <AutoSizeText
      minFontSize={10}
      maxLines={2}
      style={{ fontSize: 14, fontStyle: 'italic', marginTop: 4, marginBottom: 16 }}
    >
      {fill(noResultsFor, { text: inputText })}
    </AutoSizeText>
  </View>
);
