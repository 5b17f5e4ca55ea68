import { stylePictures } from '../../images/taste_pictures';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { WineStyleBottomSheet } from './wine_style_bottom_sheet';

export interface StyleSheetOptions {
  /**
   * Describes the styles in general, instead of what they mean for the customer. Set for the taste of another person.
   */
  useGeneralDescription?: boolean;
  /**
   * Shows some wines of the tapped style, instead of a button that searches for them. Taps on styles that the customer
   * doesn't like then do nothing.
   */
  showExamples?: boolean;
}

/**
 * Returns a function that opens the description of a wine style. If the wheel is in a sheet, the description opens in
 * the same sheet.
 */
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
