import { stylePictures } from '../../images/taste_pictures';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { WineStyleBottomSheet } from './wine_style_bottom_sheet';

export interface StyleSheetOptions {
  /**
   * Describes styles in general terms, instead of addressing the customer as in "You love …". Set if the wheel shows
   * another person's taste.
   */
  useGeneralDescription?: boolean;
  /**
   * Shows some wines of a style below its description, instead of a button that opens the search. Also ignores taps on
   * all styles except those that the customer likes.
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
    // Examples are only shown for styles that the customer likes. Ignore taps on all others, including unrated ones.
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
          <SheetModalAppBar backButton backgroundColor={stylePictures[style]?.backgroundColor} />
          {sheet}
        </>
      ));
    }
  };
}
