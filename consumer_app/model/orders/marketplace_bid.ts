import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, num, text } from '../../shared/json_model';
import { moneyText } from '../checkout/money_text';
import { shortDate } from './short_date';

/** The customer's bid for a group deal. */
export class MarketplaceBid extends jsonModel({
  id: int,
  productDescription: text,
  status: text,
  pitchId: int,
  bidPrice: num,
  bidDate: date,
  estimatedDeliveryDate: date,
}) {
  get formattedStatus(): string {
    const { status = '' } = this;
    return FormatService.instance().hasContent(status) ? status : '';
  }

  get formattedBidPrice(): string {
    return moneyText(this.bidPrice) ?? '';
  }

  get formattedEstimatedDeliveryDateAbbreviated(): string {
    return shortDate(this.estimatedDeliveryDate);
  }
}
