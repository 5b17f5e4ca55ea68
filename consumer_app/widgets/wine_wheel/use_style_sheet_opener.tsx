import { stylePictures } from '../../images/taste_pictures';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { WineStyleBottomSheet } from './wine_style_bottom_sheet';

export interface StyleSheetOptions {
  /** Set for another person's taste: the sheets then describe the styles in general, and not for the customer. */
  useGeneralDescription?: boolean;
  /**
   * Shows some wines of the style, instead of a button that searches for them. Only for styles that the customer likes:
   * taps on others do nothing.
   */
  showExamples?: boolean;
}

/** Returns a function that describes a wine style: in the sheet around the wheel, or else in a new sheet. */
export function useStyleSheetOpener({
  showExamples = false,
  useGeneralDescription = false,
}: StyleSheetOptions) {
  const switcher = useSwitcher();
  return (style: WineStyle, score: number): void => {
    const isLiked = score > 0;
    // There are no examples for styles that the customer doesn't like, so ignore the tap.
    if (showExamples && !isLiked) return;
    const sheet = (
      <WineStyleBottomSheet
        style={style}
        useGeneralDescription={useGeneralDescription || !isLiked}
        showExamples={showExamples}
      />
    );
    if (!switcher) void showVariableModalBottomSheet(() => sheet, { showHandle: false });
    else {
      switcher.push(() => (
        <>
          <SheetModalAppBar backButton backgroundColor={stylePictures[style]?.ground} />
          {sheet}
        </>
      ));
    }
  };
}
