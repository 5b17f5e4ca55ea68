import { StyleSheet, View } from 'react-native';
import { fonts } from '../../../app_theme_data';
import { strings } from '../../../services/string_service';
import { AppText } from '../text/app_text';
import { TextLink } from '../text/text_link';

/** A heading with a "Change" link, for something that the customer has selected. */
export const ActionRow = ({ title, onChange }: { title: string; onChange: () => void }) => (
  <View style={styles.row}>
    <AppText role="headlineMedium" isHeading style={styles.title}>
      {title}
    </AppText>
    <TextLink
      text={strings.kit.change}
      label={`${strings.kit.change}: ${title}`}
      style={{ fontFamily: fonts.robotoBold }}
      onTap={onChange}
    />
  </View>
);

const styles = StyleSheet.create({
  // Wraps, because large text leaves no space for the link beside the title.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 16 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
