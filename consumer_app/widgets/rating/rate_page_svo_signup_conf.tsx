import type { Product } from '../../model/product/product';
import { ratingReservationTexts as texts, ratingTexts } from '../../strings/uk/rating_texts';
import { useGoToSubscriptions } from '../navigation/use_go_to_tab';
import { SheetPage } from '../sheet/sheet_page';
import { fillFirstName, useFirstName } from '../subscriptions/panels/named_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BulletPoint } from '../ui_library/rows/bullet_point';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';

/** Explains what happens after the customer has reserved the next vintages of a rated wine. */
export function RatePageSvoSignupConf({
  product,
  onDone,
}: {
  product: Product;
  onDone: () => void;
}) {
  const viewSubscriptions = useGoToSubscriptions();
  return (
    <SheetPage
      title={fillFirstName(useFirstName(), texts.smartMove)}
      buttons={
        <CustomButton
          type={ButtonType.primary}
          eventName="finish_svo_rating_signup_conf"
          eventProperties={() => ({ product: product.name, product_url: product.urlString })}
          onPressed={onDone}
        >
          {ratingTexts.gotIt}
        </CustomButton>
      }
    >
      {texts.nextSteps.map((step) => (
        <BulletPoint key={step} text={step} />
      ))}
      <AppText>
        {texts.postscript}
        <InlineLink words={texts.subscriptionsPage} onPress={viewSubscriptions} />
      </AppText>
    </SheetPage>
  );
}
