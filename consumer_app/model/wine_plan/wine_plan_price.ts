import { FormatService } from '../../services/format_service';
import { jsonModel, num } from '../../shared/json_model';

export class WinePlanPrice extends jsonModel({ price: num }) {
  get formattedPrice(): string {
    const { price } = this;
    return price === undefined ? '' : FormatService.instance().currencyFormatter.format(price);
  }
}
