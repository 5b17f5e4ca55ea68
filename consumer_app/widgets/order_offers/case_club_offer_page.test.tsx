import { render } from '@testing-library/react-native';
import { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';
import { caseClubLetters } from '../../strings/uk/case_club_letters';
import { scriptedBackEnd } from '../../testing/back_end';
import { textOnScreen } from '../../testing/text_on_screen';
import { CaseClubOfferPage } from './case_club_offer_page';

test.each(Object.values(CaseSvoUpsellTemplate))(
  "leaves no gaps in the club's offer letter (%s) if the customer's first name is unknown",
  async (template) => {
    scriptedBackEnd({});
    await render(
      <CaseClubOfferPage content={caseClubLetters[template]} productName="Mixed Dozen">
        {null}
      </CaseClubOfferPage>,
    );
    const words = textOnScreen().join('\n');
    // No placeholder is left, and no space before a full stop.
    expect(words).not.toMatch(/#|undefined| [,.?!](?!\.)|  /);
    expect(words).toMatch(/Cheers,/);
  },
);
