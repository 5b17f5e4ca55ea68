import { flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import { shopHtmlToText } from '../html_text';

export class FilterValue extends jsonModel({ value: text, friendlyName: text, count: int }) {
  selected = false;

  get formattedValue(): string {
    return (
      this.friendlyName ??
      shopHtmlToText(this.value)
        .replaceAll('+', ' ')
        .replaceAll('%7C', '')
        .replaceAll('%2F', '/')
        .replaceAll('%27', "'")
        .replaceAll('  ', ' ')
    );
  }
}

/** A search filter, with the values to choose from. */
export class Filter extends jsonModel({
  filterName: text,
  filterValues: list(record(() => FilterValue)),
  niceValues: list(text),
  numberValues: list(text),
  friendlyName: text,
  /** True if the filter can only be switched on or off. False if it has several values to choose from. */
  selectable: flag,
}) {
  selectedValues: FilterValue[] = [];

  /** Creates a filter with one selected value, for a search that starts with this filter. */
  static choosing(filterName: string, value: string | undefined): Filter {
    const selected = Object.assign(new FilterValue({ value }), { selected: true });
    return Object.assign(new Filter({ filterName }), { selectedValues: [selected] });
  }
}
