import type { WineStyleBreakdown } from '../../model/product/wine_style_breakdown';
import { ImageService } from '../../services/image_service';
import { separatorGrey } from '../../shared/app_colors';
import { CoverImage } from './cover_image';
import { CoverTile } from './cover_tile';
import { StylesIndicator } from './styles_indicator';

/** The portrait of a winemaker, with a coloured band that shows the styles of their wines. */
export const MakerCover = ({
  makerUrl,
  styles,
}: {
  makerUrl: string;
  styles?: readonly WineStyleBreakdown[] | undefined;
}) => (
  <CoverTile
    style={{ minHeight: 96 }}
    behind={<StylesIndicator styles={styles} />}
    hasBand={styles !== undefined}
    pictureColor={separatorGrey}
    picture={<CoverImage url={ImageService.instance().winemakerHeadline(makerUrl)} />}
  />
);
