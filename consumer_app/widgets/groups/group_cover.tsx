import { ImageService } from '../../services/image_service';
import { separatorGrey } from '../../shared/app_colors';
import { CoverImage } from '../pictures/cover_image';
import { CoverTile } from '../pictures/cover_tile';

export const GroupCover = ({ urlString }: { urlString: string }) => (
  <CoverTile
    hasBand={false}
    pictureColor={separatorGrey}
    picture={<CoverImage url={ImageService.instance().group(urlString)} />}
  />
);
