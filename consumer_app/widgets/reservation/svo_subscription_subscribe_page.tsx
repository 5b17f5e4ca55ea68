import { fonts } from '../../app_theme_data';
import { strings } from '../../services/string_service';
import { WineStyleService } from '../../services/wine_style_service';
import { reservationSheetTexts as texts } from '../../strings/uk/reservation_sheet_texts';
import { fill } from '../../shared/fill';
import { AppText } from '../ui_library/text/app_text';
import { ReservationStep, propertiesOf } from './reservation_step';
import type { ReservationStepProps } from './reservation_step';

/** The step with the terms, for regions in which customers have to agree to them. */
export function SvoSubscriptionSubscribePage(step: ReservationStepProps) {
  const { product } = step;
  const path = 'sign_up_page';
  return (
    <ReservationStep
      {...step}
      title={texts.almostThere}
      path={path}
      confirm={{
        label: texts.signMeUp,
        eventName: 'tap_confirm_svo_reservation',
        eventProperties: () => ({
          ...propertiesOf(product, path)(),
          style: WineStyleService.instance().displayName(product.wineStyleEnum),
          likeThis: product.likeThis,
        }),
      }}
    >
      <AppText>{texts.agreement}</AppText>
      <AppText style={{ fontFamily: fonts.robotoBold }}>
        {fill(texts.control, { email: strings.support.email })}
      </AppText>
    </ReservationStep>
  );
}
