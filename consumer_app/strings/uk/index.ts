import { basketTexts } from './basket_texts';
import { biometricTexts } from './biometric_texts';
import { cardTexts } from './card_texts';
import { kitTexts } from './kit_texts';
import { productTexts } from './product_texts';
import { sessionTexts } from './session_texts';
import { sharedTexts } from './shared_texts';
import { shellTexts } from './shell_texts';
import { tagTexts } from './tag_texts';

/** The UK texts that are needed at launch. Import all other texts directly from their files in this folder. */
export const ukStrings = {
  region: 'UK',
  add: 'Add',
  skip: 'Skip',
  support: {
    phoneShown: '0330 555 0142',
    phoneDialled: '03305550142',
    email: 'support@tavirwines.example',
    bugReportEmail: 'app-feedback@tavirwines.example',
  },
  shared: sharedTexts,
  basket: basketTexts,
  kit: kitTexts,
  product: productTexts,
  cards: cardTexts,
  session: sessionTexts,
  shell: shellTexts,
  biometrics: biometricTexts,
  tags: tagTexts,
};
