import { flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import { readableText } from '../readable_text';

export class FilterValue extends jsonModel({ value: text, friendlyName: text, count: int }) {
  selected = false;

  get formattedValue(): string {
    return (
      this.friendlyName ??
      readableText(this.value)
        .replaceAll('+', ' ')
        .replaceAll('%7C', '')
        .replaceAll('%2F', '/')
        .replaceAll('%27', "'")
        .replaceAll('  ', ' ')
    );
  }
}

/** One way to narrow a search down. */
export class Filter extends jsonModel({
  filterName: text,
  filterValues: list(record(() => FilterValue)),
  niceValues: list(text),
  numberValues: list(text),
  friendlyName: text,
  /** On or off, where others have several values to choose from. */
  selectable: flag,
}) {
  selectedValues: FilterValue[] = [];

  /** A choice that was made elsewhere than among the filters that a result offers. */
  static choosing(filterName: string, value: string | undefined): Filter {
    const selected = Object.assign(new FilterValue({ value }), { selected: true });
    return Object.assign(new Filter({ filterName }), { selectedValues: [selected] });
  }
}
