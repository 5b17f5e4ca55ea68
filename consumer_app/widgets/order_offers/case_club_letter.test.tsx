import { render } from '@testing-library/react-native';
import { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';
import { caseClubLetters } from '../../strings/uk/case_club_letters';
import { scriptedBackEnd } from '../../testing/back_end';
import { textOnScreen } from '../../testing/text_on_screen';
import { CaseClubLetter } from './case_club_letter';

test.each(Object.values(CaseSvoUpsellTemplate))(
  "writes the letter %s without gaps if the customer's first name is unknown",
  async (template) => {
    scriptedBackEnd({});
    await render(
      <CaseClubLetter content={caseClubLetters[template]} productName="Mixed Dozen">
        {null}
      </CaseClubLetter>,
    );
    const words = textOnScreen().join('\n');
    // No placeholder is left, and no space before a full stop.
    expect(words).not.toMatch(/#|undefined| [,.?!](?!\.)|  /);
    expect(words).toMatch(/Cheers,/);
  },
);
