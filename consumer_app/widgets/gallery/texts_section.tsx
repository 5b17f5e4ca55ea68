import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { TextRole } from '../../app_theme_data';
import { useTheme } from '../../shared/theme_context';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ContactDetails } from '../ui_library/text/contact_details';
import { AppIcon } from '../icons/app_icon';
import { ErrorText } from '../ui_library/messages/error_text';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { Tooltip } from '../ui_library/messages/tooltip';
import { TextLink } from '../ui_library/text/text_link';
import { TextOverflowDetector } from '../ui_library/text/text_overflow_detector';
import { GallerySection } from './gallery_section';

export function TextsSection() {
  const { text } = useTheme();
  const [overflows, setOverflows] = useState(false);
  const story = 'The vines stand on a slope of red clay, an hour from the sea.';
  return (
    <GallerySection title="Texts">
      {Object.keys(text).map((role) => (
        <AppText key={role} role={role as TextRole}>
          {role}
        </AppText>
      ))}
      <AutoSizeText role="displayMedium">
        A heading that shrinks until it fits on one line
      </AutoSizeText>
      <AutoSizeText role="headlineMedium" maxLines={2} style={styles.narrow}>
        A heading that shrinks until it fits on two lines
      </AutoSizeText>
      <TextOverflowDetector text={story} onResult={setOverflows}>
        <AppText>{story}</AppText>
      </TextOverflowDetector>
      <AppText>{overflows ? 'Needs more than a line' : 'Fits on one line'}</AppText>
      <TextLink text="Opening hours" onTap={() => showSnackBar('From nine to five')} />
      <Tooltip message="Your wines are on their way" side="right">
        <AppIcon name="delivery" />
      </Tooltip>
      <ContactDetails />
      <ErrorText onTap={() => showSnackBar('Trying again')} />
    </GallerySection>
  );
}

const styles = StyleSheet.create({ narrow: { alignSelf: 'center', width: 140 } });
