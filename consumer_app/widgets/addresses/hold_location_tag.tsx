import { argb } from '../../shared/app_colors';
import { Tag } from '../ui_library/tags/tag';

/** Marks the address of a pick-up store with the name of its carrier. */
export const HoldLocationTag = ({ text }: { text: string }) => (
  <Tag
    text={text}
    backgroundColor={argb(0xff5c008d)}
    textColor="white"
    fontSize={12}
    fontWeight="400"
  />
);
