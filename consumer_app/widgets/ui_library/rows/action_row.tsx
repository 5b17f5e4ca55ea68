import { StyleSheet, View } from 'react-native';
import { fonts } from '../../../app_theme_data';
import { strings } from '../../../services/string_service';
import { AppText } from '../text/app_text';
import { TextLink } from '../text/text_link';

/** What was chosen, and the way to choose something else. */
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
  // Beside much larger words there is no room for the link.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 16 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
