import { categoryPictures } from '../../images/search_pictures';
import { Filter } from '../../model/search/filter';
import type { Category } from '../../model/search/category';
import { SearchType } from '../../model/search/search_type';
import { WineStyleType } from '../../model/wine_profile/wine_style';
import { WineStyleService } from '../../services/wine_style_service';
import { AppColors } from '../../shared/app_colors';
import { TavirGridTile } from '../ui_library/rows/tavir_grid_tile';
import { TileGrid } from './tile_grid';

/** A grid of tiles, each of which searches for one category of products. */
export const CategoryGrid = ({
  title,
  categories,
  onCategorySelected,
}: {
  title: string;
  categories: readonly Category[];
  onCategorySelected: (category: Category, filter: Filter | undefined) => void;
}) => (
  <TileGrid title={title}>
    {categories.map((category) => (
      <TavirGridTile
        key={category.title}
        title={category.title}
        picture={categoryPictures[category.image]}
        backgroundColor={colorOf(category)}
        textColor="white"
        onTap={() => onCategorySelected(category, filterOf(category))}
      />
    ))}
  </TileGrid>
);

const colorOf = ({ wineStyle, wineStyleType }: Category) =>
  wineStyle
    ? AppColors.colorByStyle[wineStyle]
    : wineStyleType && AppColors.colorByStyleType[wineStyleType];

/** Returns the filter for a category. `undefined` for the tiles with all wines or all cases, which need no filter. */
function filterOf({ searchType, wineStyle, wineStyleType }: Category): Filter | undefined {
  if (wineStyleType === WineStyleType.All) return undefined;
  const styleService = WineStyleService.instance();
  const value = wineStyle
    ? styleService.paramFromStyle(wineStyle)
    : styleService.paramFromStyleType(wineStyleType);
  const name = wineStyle ? 'filterWineStyle' : 'filterWineType';
  return Filter.choosing(searchType === SearchType.Case ? 'filterCaseColour' : name, value);
}
