import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { noResults } from '../../images/search_pictures';
import { brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { searchTexts as texts } from '../../strings/uk/search_texts';
import { AppText } from '../ui_library/text/app_text';

/** Says that the search for `searchText` has found nothing. Without `searchText`, invites the customer to search. */
export function NoResultsScreen({ searchText }: { searchText?: string }) {
  const paddingHorizontal = useHorizontalPagePadding();
  const isSearch = searchText !== undefined;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[styles.content, { paddingHorizontal }]}
    >
      <AppText role="headlineMedium" isHeading style={styles.text}>
        {isSearch ? (
          <>
            {searchText === '' ? (
              texts.yourSearch
            ) : (
              <Text style={{ color: brandBlue }}>{`<${searchText}>`}</Text>
            )}
            {`\n${texts.foundNothing}`}
          </>
        ) : (
          texts.searchForWines
        )}
      </AppText>
      <Image source={noResults.source} aria-hidden style={styles.picture} />
      <AppText role="headlineMedium" style={styles.text}>
        {isSearch ? texts.tryAgain : texts.hint}
      </AppText>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingBottom: 24,
  },
  // As wide as the page, so that a long word breaks instead of extending beyond both edges.
  text: { alignSelf: 'stretch', textAlign: 'center', lineHeight: 18 * 1.2 },
  picture: { width: 180, height: 150 },
});
