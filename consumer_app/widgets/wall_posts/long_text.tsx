import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInstance } from 'react-native';
import { fonts } from '../../app_theme_data';
import { postTexts as texts } from '../../strings/uk/wall_post_texts';
import { LinkedText } from '../linkify/linkify_text';
import { moveFocus } from '../sheet/move_focus';
import { TextLink } from '../ui_library/text/text_link';
import type { CustomerText } from './post_text';

/**
 * Limits the lines of a text before the customer taps "See more". Without this limit, a few hundred extremely wide
 * characters could fill several screens.
 */
const maxLinesAtFirst = 50;

/** A customer's text. If the text is long, shows only its beginning, with "See more" below. */
export function LongText({
  text: { opening, whole },
  onSeeMore,
}: {
  text: CustomerText;
  /** If not set, "See more" shows the whole text instead of its beginning. */
  onSeeMore?: () => void;
}) {
  const [isWhole, setIsWhole] = useState(false);
  const wholeText = useRef<TextInstance>(null);
  // "See more" had the focus, and has disappeared: move the focus to the whole text.
  useEffect(() => moveFocus(wholeText.current), [isWhole]);
  if (isWhole) return <LinkedText ref={wholeText} elements={whole} />;
  return (
    <>
      <LinkedText elements={opening ?? whole} maxLines={maxLinesAtFirst} />
      {opening && (
        <View style={styles.more}>
          <TextLink
            text={texts.seeMore}
            style={styles.bold}
            onTap={onSeeMore ?? (() => setIsWhole(true))}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bold: { fontFamily: fonts.robotoBold },
  more: { alignItems: 'flex-end', padding: 8, marginVertical: -8 },
});
