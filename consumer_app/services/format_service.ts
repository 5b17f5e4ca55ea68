import { AppRegion } from '../app_config';
import { dateFormat } from '../shared/date_format';
import { removeBidiControls } from '../shared/bidi_text';
import { decodeEntities } from '../shared/decode_entities';
import { formatDecimal, formatPercent, moneyFormat } from '../shared/number_format';
import type { Format } from '../shared/number_format';

interface RatedProduct {
  readonly numberOfRatings?: number;
  readonly hideRatings?: boolean;
  readonly buyAgainPercentage?: number;
}

const placeholderTexts = ['content not found', 'awaiting copy'];

const straightCharacters: Record<string, string> = {
  '\u0092': "'",
  '\u2019': "'",
  '\u0085': '…',
  '\u0096': '–',
};

const withFixedEntities = (text: string): string =>
  text.replaceAll('&\r', ' ').replaceAll('&amp;rsquo;', "'");

const withStraightCharacters = (text: string): string =>
  text.replace(/[\u0092\u2019\u0085\u0096]/g, (found) => straightCharacters[found] ?? found);

const withoutTags = (text: string, tags: RegExp): string =>
  text.replace(/<br ?\/>|<br> ?|<br >/g, '\n').replace(tags, '');

export class FormatService {
  private static shared?: FormatService;

  /** `readRegion` is called each time something is formatted, since the region can change. */
  static create(readRegion: () => AppRegion): FormatService {
    this.shared = new FormatService(readRegion);
    return this.shared;
  }

  static instance(): FormatService {
    if (!this.shared) throw new Error('FormatService was used before it was created');
    return this.shared;
  }

  constructor(private readonly readRegion: () => AppRegion) {}

  get currencyIsoCode(): string {
    const region = this.readRegion();
    if (region === AppRegion.usa) return 'USD';
    return region === AppRegion.aus ? 'AUD' : 'GBP';
  }

  get currencySymbol(): string {
    const region = this.readRegion();
    if (region === AppRegion.uk) return '£';
    return region === AppRegion.usa || region === AppRegion.aus ? '$' : '';
  }

  get currencyFormatter(): Format<number> {
    return this.money(2);
  }

  get noDecimalCurrencyFormatter(): Format<number> {
    return this.money(0);
  }

  get longDate(): Format<Date> {
    return dateFormat(this.isDayFirst ? 'd MMMM yyyy' : 'MMMM d yyyy');
  }

  get time(): Format<Date> {
    return dateFormat('h:mm a');
  }

  /** The format of dates that are sent to the back end. */
  get shortDateSubmission(): Format<Date> {
    return dateFormat('dd/MM/yyyy');
  }

  get longMonthYear(): Format<Date> {
    return dateFormat('MMMM yyyy');
  }

  get shortDateMonthYear(): Format<Date> {
    return dateFormat('dd MMM yy');
  }

  get abbreviatedDate(): Format<Date> {
    return dateFormat('d MMM yyyy');
  }

  get shortDateHyphen(): Format<Date> {
    return dateFormat(this.isDayFirst ? 'dd-MM-yyyy' : 'MM-dd-yyyy');
  }

  /** The format of the expiry dates of cards. */
  get monthYear(): Format<Date> {
    return dateFormat('MM/yy');
  }

  formatNumber(value: number): string {
    return formatDecimal(value);
  }

  formatRating({ buyAgainPercentage, hideRatings, numberOfRatings }: RatedProduct): string {
    if (!numberOfRatings || buyAgainPercentage === undefined || hideRatings) return '';
    return `${formatPercent(buyAgainPercentage / 100)} of ${formatDecimal(numberOfRatings)}`;
  }

  formatRecommendationScore({ recommendationScore }: { recommendationScore?: number }): string {
    return recommendationScore === undefined ? '' : `${formatPercent(recommendationScore)} match`;
  }

  appendDaySuffix(day: number): string {
    if (day >= 11 && day <= 13) return `${day}th`;
    return `${day}${['th', 'st', 'nd', 'rd'][day % 10] ?? 'th'}`;
  }

  /** Converts HTML from the back end to plain text, except for `<a>` tags, which some views show as links. */
  formatHtml(text: string | undefined, { replaceApostrophes = false } = {}): string {
    if (!text?.trim() || !this.hasContent(text)) return '';
    const fixed = withFixedEntities(text);
    const html = replaceApostrophes ? withStraightCharacters(fixed) : fixed;
    return withoutTags(decodeEntities(html), /<(?!\/?a\b)[a-z/!][^<>]*>/gi).trim();
  }

  /**
   * Converts stored HTML back to the text that the customer typed. Removes tags before decoding: "&lt;" is a typed "<",
   * which must stay.
   */
  formatWritten(storedText: string): string {
    const text = withoutTags(withFixedEntities(storedText), /<[a-z/!][^<>]*>/gi);
    return removeBidiControls(withStraightCharacters(decodeEntities(text)));
  }

  /** False if the text is missing, or a placeholder such as "N/A" or "Awaiting copy". */
  hasContent(text: string | undefined): boolean {
    if (!text || text === '.') return false;
    const lowerCase = text.toLowerCase();
    return lowerCase !== 'n/a' && !placeholderTexts.some((part) => lowerCase.includes(part));
  }

  /**
   * Prepares a filter's value for a search request. Decodes the value, since it is encoded again with the rest of the
   * query. Encodes the wine type instead, because the back end expects it to be encoded twice.
   */
  formatFilter(filter: { readonly filterName?: string }, value: string): string {
    if (filter.filterName === 'filterWineType') {
      return value.replaceAll(' ', '+').replaceAll('&', '%26');
    }
    return value
      .replaceAll('+', ' ')
      .replaceAll('%7C', '|')
      .replaceAll('%2F', '/')
      .replaceAll('%27', "'");
  }

  userFirstName(name: string): string {
    return name.split(' ', 1)[0] ?? name;
  }

  createInviteMessage(message: string, link: string): string {
    return `${message}\n\n${link}`;
  }

  /** Returns a placeholder of this length, for texts that are still loading. */
  generateString(length: number): string {
    return '!'.repeat(length);
  }

  private get isDayFirst(): boolean {
    return this.readRegion() === AppRegion.uk;
  }

  private money(decimals: number): Format<number> {
    return moneyFormat(this.currencyIsoCode === 'GBP' ? '£' : '$', decimals);
  }
}
