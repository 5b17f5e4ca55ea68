import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { argb, darkGrey } from '../../../shared/app_colors';
import { SectionExpansionTile } from '../../detail_page/section_expansion_tile';
import { AppText } from '../../ui_library/text/app_text';
import { TextLink } from '../../ui_library/text/text_link';

/** A row for a subscription or wine plan. Opens to show its settings, and the options for its next case. */
export function ExpandableRow({
  title,
  summary,
  hint,
  onExpand,
  children,
}: {
  title: string;
  summary?: string | undefined;
  /** A text below the title, shown while the row is closed. Left out if there is a `summary`. */
  hint?: string | undefined;
  onExpand?: () => void;
  children: ReactNode;
}) {
  const [isExpanded, setIsExpanded] = useState(false);
  const subtitle = summary ?? (isExpanded ? undefined : hint);
  return (
    <SectionExpansionTile
      title={
        <View style={styles.title}>
          <AppText role="headlineMedium">{title}</AppText>
          {subtitle !== undefined && <AppText>{subtitle}</AppText>}
        </View>
      }
      margin={styles.header}
      onExpansionChanged={setIsExpanded}
      {...(onExpand && { onExpand })}
    >
      <View style={styles.panel}>{children}</View>
    </SectionExpansionTile>
  );
}

/** A grey link, less prominent than the buttons above it. */
export const SecondaryLink = ({ text, onTap }: { text: string; onTap: () => void }) => (
  <View style={styles.link}>
    <TextLink text={text} color={darkGrey} onTap={onTap} />
  </View>
);

const styles = StyleSheet.create({
  header: { marginHorizontal: 0 },
  title: { gap: 4 },
  panel: { padding: 16, gap: 16, borderRadius: 3, backgroundColor: argb(0xfff5f5f5) },
  link: { alignSelf: 'flex-start' },
});
