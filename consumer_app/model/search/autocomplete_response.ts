import { int, jsonModel, list, num, record, text } from '../../shared/json_model';

/** Something that the customer may mean. */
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
