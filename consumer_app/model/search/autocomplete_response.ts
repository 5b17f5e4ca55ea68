import { int, jsonModel, list, num, record, text } from '../../shared/json_model';

/** A suggestion for the text that the customer is typing in the search. */
export class AutocompleteResult extends jsonModel({
  sorvinPrice: num,
  itemId: int,
  itemType: text,
  name: text,
  urlString: text,
}) {}

export class AutocompleteResponse extends jsonModel({
  results: list(record(() => AutocompleteResult)),
}) {}
