import { strings } from '../../../services/string_service';
import { argb, brandBlue } from '../../../shared/app_colors';
import { Tag } from './tag';

export const FreeDeliveryTag = ({ large = false }: { large?: boolean }) => (
  <Tag
    text={strings.tags.freeDelivery}
    backgroundColor={argb(0xffebf1fa)}
    textColor={brandBlue}
    fontSize={large ? 14 : 10}
    fontWeight="700"
    uppercase
  />
);
