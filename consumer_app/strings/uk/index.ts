import { basketPageTexts } from './basket_page_texts';
import { basketTexts } from './basket_texts';
import { biometricTexts } from './biometric_texts';
import { cardTexts } from './card_texts';
import { kitTexts } from './kit_texts';
import { orderTexts } from './order_texts';
import { changePasswordTexts, forgotPasswordTexts } from './password_texts';
import { priceSheetTexts, productPageTexts } from './product_page_texts';
import { productTexts } from './product_texts';
import { sessionTexts } from './session_texts';
import { sharedTexts } from './shared_texts';
import { shellTexts } from './shell_texts';
import { tabTexts } from './tab_texts';
import { tagTexts } from './tag_texts';
import { wineStyleTexts } from './wine_styles';

/** The region's texts. Each feature adds a file of its own and a line here. */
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
  basketPage: basketPageTexts,
  orders: orderTexts,
  kit: kitTexts,
  product: productTexts,
  cards: cardTexts,
  productPage: productPageTexts,
  priceSheets: priceSheetTexts,
  session: sessionTexts,
  shell: shellTexts,
  tabs: tabTexts,
  forgotPassword: forgotPasswordTexts,
  changePassword: changePasswordTexts,
  biometrics: biometricTexts,
  tags: tagTexts,
  wineStyles: wineStyleTexts,
};
