import { RatingService } from '../../services/rating_service';
import { strings } from '../../services/string_service';
import { brandBlue, successGreen } from '../../shared/app_colors';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { useChange } from '../ui_library/use_change';
import { SheetPage } from '../sheet/sheet_page';
import type { SkipRatingProps } from './rating_sheet';

/** Asks the customer to confirm that a wine is removed from their list of wines to rate. */
function SkipRatingPage({
  product: { id, name = '', urlString },
  onChanged,
  close,
}: SkipRatingProps & { close: () => void }) {
  const { isBusy, save } = useChange((outcome) => outcome === 'done' && close());
  const skip = () =>
    save(async (caller) => {
      const outcome = await RatingService.instance().skipRating(id, caller);
      // Call `onChanged` here instead of in an effect, because the sheet may already be closed.
      if (outcome === 'done' || outcome === 'lost') onChanged(outcome === 'done');
      return outcome;
    });
  return (
    <SheetPage
      title={fill(texts.skipRating, { productName: name })}
      buttons={
        <ButtonPair
          buttons={[
            {
              label: strings.shared.cancel,
              type: ButtonType.secondary,
              color: brandBlue,
              eventName: 'cancel_skip_rating',
              onPressed: close,
            },
            {
              label: strings.skip,
              isBusy,
              type: ButtonType.primary,
              color: successGreen,
              eventName: 'skip_product_rating',
              eventProperties: () => ({
                item_id: id?.toString(),
                product_url: urlString,
                product: name,
              }),
              onPressed: skip,
            },
          ]}
        />
      }
    >
      <AppText>{texts.rateItLater}</AppText>
      <Separator spacingMultiplier={0} />
    </SheetPage>
  );
}

export const openSkipRating = (props: SkipRatingProps): Promise<undefined> =>
  showVariableModalBottomSheet((close) => <SkipRatingPage {...props} close={() => close()} />);
