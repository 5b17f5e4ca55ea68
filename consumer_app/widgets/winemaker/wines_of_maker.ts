import type { Maker } from '../../model/product/maker';
import type { Product } from '../../model/product/product';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { WineStyleService } from '../../services/wine_style_service';
import { definedItems } from '../../shared/defined_items';

/** Returns the winemaker's wines, or `undefined` if they weren't loaded together with the winemaker. */
export const winesOf = ({ activeProducts }: Maker): Product[] | undefined =>
  activeProducts && definedItems(activeProducts);

/** Returns the style of each wine, including duplicates. */
export const stylesOf = (maker: Maker): WineStyle[] | undefined =>
  winesOf(maker)?.map(({ wineStyle }) => WineStyleService.instance().styleFromParam(wineStyle));
