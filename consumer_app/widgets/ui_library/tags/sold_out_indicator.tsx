import { strings } from '../../../services/string_service';
import { argb, textGrey } from '../../../shared/app_colors';
import { Tag } from './tag';

export const SoldOutIndicator = () => (
  <Tag
    text={strings.tags.soldOut}
    backgroundColor={textGrey}
    textColor={argb(0xffffffff)}
    fontSize={12}
    fontWeight="400"
    uppercase
    isNarrow
  />
);
