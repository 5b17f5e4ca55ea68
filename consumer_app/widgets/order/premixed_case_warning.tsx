import { fonts } from '../../app_theme_data';
import { brandBlue } from '../../shared/app_colors';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { AppText } from '../ui_library/text/app_text';
import { TextBox } from '../ui_library/text/text_container';

/**
 * Explains that a ready-made case is shown with its current wines, which may differ from those at the time of the
 * order.
 */
export const PremixedCaseWarning = () => (
  <TextBox>
    <AppText style={{ color: brandBlue }}>
      <AppText style={{ color: brandBlue, fontFamily: fonts.robotoBold }}>
        {texts.pleaseNote}
      </AppText>
      {` ${texts.premixedCase}`}
    </AppText>
  </TextBox>
);
