import { FormatService } from '../../services/format_service';
import { flag, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { shopHtmlToText } from '../html_text';
import { Product } from './product';

/** A winemaker or other producer. */
export class Maker extends jsonModel({
  activeProducts: sparseList(record(() => Product)),
  audioDescription: text,
  country: text,
  description: text,
  firstName: text,
  followers: int,
  geoLocation: text,
  iFollowThisMaker: flag,
  lastName: text,
  numberOfRatings: int,
  type: text,
  urlString: text,
  videoUrl: text,
  wineStyles: text,
  producerStory: text,
  activeWinesCount: int,
}) {
  get name(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }

  /** The name that texts use for the maker: the first name, or the last name if there is no other. */
  get familiarName(): string {
    return this.firstName || this.name;
  }

  get formattedDescription(): string {
    return shopHtmlToText(this.description);
  }

  get formattedRatings(): string {
    return FormatService.instance().formatNumber(this.numberOfRatings ?? 0);
  }

  get formattedActiveWinesCount(): string {
    return FormatService.instance().formatNumber(this.activeWinesCount ?? 0);
  }

  /** The maker's story, without the title and quotation marks that the back end adds. */
  get formattedStory(): string {
    const { name } = this;
    const story = (this.producerStory ?? '')
      .replaceAll(`${name}'s Story`, '')
      .replaceAll(`${name}&#39;s Story`, '')
      .trimStart();
    return shopHtmlToText(story.startsWith('"') ? story.slice(1, -1) : story);
  }

  copyWith(values: Partial<Pick<Maker, 'activeProducts' | 'iFollowThisMaker'>>): Maker {
    return Object.assign(new Maker(this), values);
  }

  equals(other: Maker): boolean {
    return JSON.stringify(this) === JSON.stringify(other);
  }

  override toString(): string {
    const fields = Object.entries(this).map(([key, value]) => `${key}: ${value ?? null}`);
    return `Maker(${fields.join(', ')})`;
  }
}
