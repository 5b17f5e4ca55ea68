import type { CategoryPicture } from '../../images/search_pictures';
import type { WineStyle, WineStyleType } from '../wine_profile/wine_style';
import type { SearchType } from './search_type';

/** A tile in the search tab, and the search that it starts. */
export interface Category {
  readonly image: CategoryPicture;
  readonly title: string;
  readonly wineStyle?: WineStyle;
  readonly wineStyleType?: WineStyleType;
  readonly searchType: SearchType;
}
