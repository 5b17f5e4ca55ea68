import { argb } from '../../shared/app_colors';
import { Tag } from '../ui_library/tags/tag';

/** Marks an address at which the customer collects the order, by who brings it there. */
export const HoldLocationTag = ({ text }: { text: string }) => (
  <Tag
    text={text}
    backgroundColor={argb(0xff5c008d)}
    textColor="white"
    fontSize={12}
    fontWeight="400"
  />
);
