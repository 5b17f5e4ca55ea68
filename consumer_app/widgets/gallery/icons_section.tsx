import { StyleSheet, View } from 'react-native';
import { AppIcon } from '../icons/app_icon';
import { iconShapes } from '../icons/icon_shapes';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';
import { GallerySection } from './gallery_section';

export const IconsSection = () => (
  <GallerySection title="Icons">
    <View style={styles.icons}>
      {(Object.keys(iconShapes) as IconName[]).map((name) => (
        <View key={name} style={styles.icon}>
          <AppIcon name={name} />
          <AppText role="labelSmall" style={styles.caption}>
            {name}
          </AppText>
        </View>
      ))}
    </View>
  </GallerySection>
);

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  icon: { width: 108, alignItems: 'center', gap: 4 },
  caption: { textAlign: 'center' },
});
