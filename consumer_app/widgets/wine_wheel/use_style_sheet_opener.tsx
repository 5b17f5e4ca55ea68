import { stylePictures } from '../../images/taste_pictures';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { WineStyleBottomSheet } from './wine_style_bottom_sheet';

export interface StyleSheetOptions {
  /** For the taste of somebody else: the sheets then describe the styles to anyone. */
  useGeneralDescription?: boolean;
  /** Shows wines of the style in place of the way to the search. */
  showExamples?: boolean;
}

/** Tells more about a style, in the sheet around the wheel or in one of its own. */
export function useStyleSheetOpener({
  showExamples = false,
  useGeneralDescription = false,
}: StyleSheetOptions) {
  const switcher = useSwitcher();
  return (style: WineStyle, score: number): void => {
    const isLiked = score > 0;
    // Nobody needs examples of what they do not like.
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
