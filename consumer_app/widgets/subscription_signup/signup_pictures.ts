import { AuthService } from '../../services/auth_service';

const contentPicture = (path: string) => () =>
  `${AuthService.instance().contentProdUrl}/images/content-images/${path}`;

/** The URLs of the pictures on the pages for joining a subscription. */
export const signupPictures = {
  wineCellaro: contentPicture('app/wine-cellaro/quiz_landing.jpg'),
  quiz: contentPicture('app/wine-cellaro/phone_promo.jpg'),
  wineCellaroProfile: contentPicture('app/wine-cellaro/quiz_conf.jpg'),
  vellara: contentPicture('app/vellara/vellara-phone.jpg'),
  vellaraOnTablet: contentPicture('app/vellara/vellara-tablet-landscape.jpg'),
  fineWines: contentPicture('app/vellara/vellara-search.jpg'),
  orlo: contentPicture('fine-wine/orlo-new.jpg'),
};
