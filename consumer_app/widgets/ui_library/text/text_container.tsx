import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormatService } from '../../../services/format_service';
import { argb, brandBlue } from '../../../shared/app_colors';
import { LinkType } from '../../linkify/linkify';
import { Linkify } from '../../linkify/linkify_text';

const everyLink = Object.values(LinkType);

export const TextBox = ({ children }: { children: ReactNode }) => (
  <View style={styles.box}>{children}</View>
);

/** Notes for the customer, each in a tinted box. */
export const TextContainer = ({ texts }: { texts: readonly string[] }) => (
  <View style={styles.boxes}>
    {texts.map((text, index) => (
      <TextBox key={index}>
        <Linkify
          text={FormatService.instance().formatHtml(text)}
          linkTypes={everyLink}
          style={styles.text}
        />
      </TextBox>
    ))}
  </View>
);

const styles = StyleSheet.create({
  boxes: { gap: 16 },
  box: { padding: 16, borderRadius: 3, backgroundColor: argb(0x0d0f70e8) },
  text: { color: brandBlue },
});
