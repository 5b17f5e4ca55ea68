import type { ImageSourcePropType } from 'react-native';
import { WineStyle } from '../model/wine_profile/wine_style';

/** The picture for customers without a wine profile. */
export const noWineProfile: ImageSourcePropType = require('./no_wine_profile.png');

interface StylePicture {
  /**
   * The style's background colour behind white text. Some styles have a darker colour here than elsewhere, so that the
   * text is readable.
   */
  readonly backgroundColor: string;
  readonly source: ImageSourcePropType;
}

/** A picture for each wine style, to show at 120 by 100 points. */
export const stylePictures: Readonly<Partial<Record<WineStyle, StylePicture>>> = {
  [WineStyle.Sparkling]: {
    backgroundColor: '#9a7a40',
    source: require('./wine_categories/large/Sparkling.jpg'),
  },
  [WineStyle.Rose]: {
    backgroundColor: '#d9546c',
    source: require('./wine_categories/large/Style_Rose.jpg'),
  },
  [WineStyle.FruityRed]: {
    backgroundColor: '#ac0f63',
    source: require('./wine_categories/large/Fruity_Red.jpg'),
  },
  [WineStyle.SmoothRed]: {
    backgroundColor: '#d44a24',
    source: require('./wine_categories/large/Smooth_Red.jpg'),
  },
  [WineStyle.BigRed]: {
    backgroundColor: '#552681',
    source: require('./wine_categories/large/Big_Red.jpg'),
  },
  [WineStyle.CrispWhite]: {
    backgroundColor: '#858a00',
    source: require('./wine_categories/large/Crisp_White.jpg'),
  },
  [WineStyle.FruityWhite]: {
    backgroundColor: '#5a8c24',
    source: require('./wine_categories/large/Fruity_White.jpg'),
  },
  [WineStyle.RichWhite]: {
    backgroundColor: '#a68600',
    source: require('./wine_categories/large/Rich_White.jpg'),
  },
  [WineStyle.SweetWhite]: {
    backgroundColor: '#008e9a',
    source: require('./wine_categories/large/Sweet_White.jpg'),
  },
  [WineStyle.DessertFortified]: {
    backgroundColor: '#151432',
    source: require('./wine_categories/large/Dessert.jpg'),
  },
};
