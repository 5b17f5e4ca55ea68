import { strings } from '../../../services/string_service';
import { argb } from '../../../shared/app_colors';
import { Tag } from './tag';

export const SpecialDeliveryTag = () => (
  <Tag
    text={strings.tags.quickDelivery}
    backgroundColor={argb(0xfff9ead8)}
    textColor={argb(0xfff79517)}
    fontSize={10}
    fontWeight="700"
    uppercase
  />
);
