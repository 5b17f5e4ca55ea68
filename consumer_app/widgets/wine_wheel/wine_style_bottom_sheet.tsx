import { Image, StyleSheet, View } from 'react-native';
import { stylePictures } from '../../images/taste_pictures';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { goToTab } from '../../services/links/open_page';
import { styleDescription } from '../../services/style_description';
import { WineStyleService } from '../../services/wine_style_service';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { wineWheelTexts } from '../../strings/uk/wine_wheel_texts';
import { fill } from '../../shared/fill';
import { StaticComponent } from '../detail_page/static_component';
import { useSheetFrame } from '../sheet/sheet_frame';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { WineStyleExampleShelf } from './wine_style_example_shelf';

const pictureHeight = 100;
const pictureWidth = 120;

interface WineStyleBottomSheetProps {
  style: WineStyle;
  useGeneralDescription: boolean;
  showExamples: boolean;
}

/** Describes a wine style. */
export function WineStyleBottomSheet(props: WineStyleBottomSheetProps) {
  const { style, useGeneralDescription, showExamples } = props;
  const frame = useSheetFrame();
  const styleService = WineStyleService.instance();
  const styleName = styleService.displayName(style);

  const openSearch = () =>
    goToTab('/explore', { filterWineStyle: styleService.paramFromStyle(style) });
  const button = showExamples
    ? {
        text: wineWheelTexts.okThanks,
        eventName: 'dismiss_wine_style_bottom_sheet',
        onPressed: () => frame?.close(),
      }
    : {
        text: fill(wineWheelTexts.shop, { styles: styleService.displayNamePlural(style, true) }),
        eventName: 'view_all_wine_style',
        eventProperties: () => ({ style: styleName }),
        onPressed: openSearch,
      };

  return (
    <View style={styles.sheet}>
      <StyleHeader style={style} name={styleName} />
      <StaticComponent>
        <AppText>{styleDescription(style, { useGeneralDescription })}</AppText>
      </StaticComponent>
      {showExamples && <WineStyleExampleShelf style={style} />}
      <StaticComponent>
        <CustomButton type={ButtonType.primary} {...button}>
          <AutoSizeText role="labelLarge" style={styles.label}>
            {button.text}
          </AutoSizeText>
        </CustomButton>
      </StaticComponent>
    </View>
  );
}

const StyleHeader = ({ style, name }: { style: WineStyle; name: string }) => {
  const picture = stylePictures[style];
  const paddingLeft = useHorizontalPagePadding();
  // With large text, there is no space for a picture beside the name.
  const hasPicture = !useHasLargeText() && picture;
  return (
    <View style={[styles.header, { paddingLeft, backgroundColor: picture?.backgroundColor }]}>
      {hasPicture && <Image source={picture.source} aria-hidden style={styles.picture} />}
      <AppText
        role="displayLarge"
        isHeading
        style={[styles.name, hasPicture && styles.besidePicture]}
      >
        {name}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: { paddingBottom: 16, gap: 24 },
  header: { minHeight: pictureHeight, paddingVertical: 24, marginBottom: -8 },
  picture: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: pictureWidth,
    height: pictureHeight,
  },
  name: { marginRight: 24, color: 'white' },
  besidePicture: { marginRight: pictureWidth },
  label: { fontSize: 18, color: 'white', textAlign: 'center' },
});
