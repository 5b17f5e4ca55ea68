import { strings } from '../../../services/string_service';
import { argb, alertRed } from '../../../shared/app_colors';
import { Tag } from './tag';

export const LowStockIndicator = () => (
  <Tag
    text={strings.tags.lowStock}
    backgroundColor={alertRed}
    textColor={argb(0xffffffff)}
    fontSize={12}
    fontWeight="400"
    uppercase
    isNarrow
  />
);
