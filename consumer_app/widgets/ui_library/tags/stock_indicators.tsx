import { strings } from '../../../services/string_service';
import { alertRed, argb, textGrey } from '../../../shared/app_colors';
import { Tag } from './tag';

const StockTag = ({ text, color }: { text: string; color: string }) => (
  <Tag
    text={text}
    backgroundColor={color}
    textColor={argb(0xffffffff)}
    fontSize={12}
    fontWeight="400"
    uppercase
    isNarrow
  />
);

export const LowStockIndicator = () => <StockTag text={strings.tags.lowStock} color={alertRed} />;
export const OutOfStockIndicator = () => (
  <StockTag text={strings.tags.outOfStock} color={textGrey} />
);
export const SoldOutIndicator = () => <StockTag text={strings.tags.soldOut} color={textGrey} />;
