import { fonts } from '../../app_theme_data';
import type { Product } from '../../model/product/product';
import { brandBlue } from '../../shared/app_colors';
import { reservationSheetTexts as texts } from '../../strings/uk/reservation_sheet_texts';
import { useGoToSubscriptions } from '../navigation/use_go_to_tab';
import { useSheetFrame } from '../sheet/sheet_frame';
import { fillFirstName, useFirstName } from '../subscriptions/panels/named_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { BulletPoint } from '../ui_library/rows/bullet_point';
import { AppText } from '../ui_library/text/app_text';
import { ReservationPage, propertiesOf } from './reservation_step';
import { ReservedNote } from './reserved_note';

/** The last step of a reservation: explains what happens next. */
export function SvoSubscriptionNextSteps({
  product,
  wasReservedBefore,
}: {
  product: Product;
  /** True if the customer had already reserved the product, perhaps on the website and in another quantity. */
  wasReservedBefore: boolean;
}) {
  const frame = useSheetFrame();
  const eventProperties = propertiesOf(product, 'next_steps_page');
  return (
    <ReservationPage
      title={fillFirstName(useFirstName(), texts.smartMove)}
      buttons={
        <ButtonPair
          buttons={[
            {
              label: texts.subscriptions,
              type: ButtonType.secondary,
              color: brandBlue,
              eventName: 'tap_view_my_profile',
              eventProperties,
              onPressed: useGoToSubscriptions(),
            },
            {
              label: texts.gotIt,
              type: ButtonType.primary,
              eventName: 'tap_svo_sign_up_acknowledgement',
              eventProperties,
              onPressed: () => frame?.close(),
            },
          ]}
        />
      }
    >
      {wasReservedBefore && <ReservedNote product={product} />}
      {texts.nextSteps.map((step) => (
        <BulletPoint key={step} text={step} />
      ))}
      <AppText style={{ fontFamily: fonts.robotoBold }}>{texts.power}</AppText>
    </ReservationPage>
  );
}
