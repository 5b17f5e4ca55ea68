import type { CategoryPicture } from '../../images/search_pictures';
import type { WineStyle, WineStyleType } from '../wine_profile/wine_style';
import type { SearchType } from './search_type';

/** What a tile shows, and what a tap on it looks for. */
export interface Category {
  readonly image: CategoryPicture;
  readonly title: string;
  readonly wineStyle?: WineStyle;
  readonly wineStyleType?: WineStyleType;
  readonly searchType: SearchType;
}
