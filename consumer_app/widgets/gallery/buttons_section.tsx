import { StyleSheet } from 'react-native';
import { brandBlue } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { DemoButton, demoEvent } from './demo_button';
import { GallerySection } from './gallery_section';

export function ButtonsSection() {
  return (
    <GallerySection title="Buttons">
      {Object.values(ButtonSize).map((size) => (
        <DemoButton key={size} size={size}>
          {size}
        </DemoButton>
      ))}
      <DemoButton type={ButtonType.secondary}>Outlined</DemoButton>
      <DemoButton type={ButtonType.secondary} color={brandBlue}>
        Outlined in blue
      </DemoButton>
      <DemoButton type={ButtonType.secondary} applied color={brandBlue}>
        Applied
      </DemoButton>
      <DemoButton elevation={2} selectedElevation={0} color="white" textColor="black">
        Raised
      </DemoButton>
      <DemoButton disabled onDisablePressed={() => showSnackBar('Not yet')}>
        Disabled, with an answer
      </DemoButton>
      <DemoButton disabled>Disabled</DemoButton>
      <DemoButton disabled type={ButtonType.secondary}>
        Disabled
      </DemoButton>
      <DemoButton isBusy accessibilityLabel="Saving">
        Save
      </DemoButton>
      <DemoButton size={ButtonSize.smallest} style={styles.narrow}>
        <AutoSizeText>Add to basket £11.99</AutoSizeText>
      </DemoButton>
      <DemoButton type={ButtonType.icon} color={brandBlue} accessibilityLabel="Share">
        <AppIcon name="share" />
      </DemoButton>
      <ButtonPair
        buttons={[
          {
            label: 'Cancel',
            type: ButtonType.secondary,
            color: brandBlue,
            eventName: demoEvent,
            onPressed: () => {},
          },
          {
            label: 'Save my review',
            type: ButtonType.primary,
            eventName: demoEvent,
            onPressed: () => {},
          },
        ]}
      />
      <FetchingIndicator />
    </GallerySection>
  );
}

const styles = StyleSheet.create({ narrow: { alignSelf: 'center', width: 140 } });
