import { FormatService } from '../services/format_service';
import { ImageService } from '../services/image_service';
import { date, int, jsonModel, text } from '../shared/json_model';

/** The fields that all payment cards have, in the customer's account and in the checkout. */
export class AbstractCard extends jsonModel({ id: int, description: text, expiryDate: date }) {
  /** `description` contains the card's type and digits, separated by colons: "Visa:************:4417". */
  get cardType(): string {
    return this.description?.split(':')[0] ?? '';
  }

  get lastDigits(): string {
    return this.description?.split(':').at(-1) ?? '';
  }

  get cardImagePath(): string {
    const name = this.cardType.toLowerCase().replaceAll(' ', '_');
    return ImageService.instance().contentImage(`images/content-images/checkout/cards/${name}.png`);
  }

  get isExpired(): boolean {
    return this.expiryDate !== undefined && this.expiryDate.getTime() < Date.now();
  }

  get formattedExpiryDate(): string {
    return this.expiryDate ? FormatService.instance().monthYear.format(this.expiryDate) : '';
  }
}
