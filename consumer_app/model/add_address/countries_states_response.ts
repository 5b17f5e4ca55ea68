import { jsonModel, record, sparseList, text } from '../../shared/json_model';
import { Country } from './country';
import { CountyState } from './county_state';

/** Where an address can be. `country` names the customer's own. */
export class CountriesStatesResponse extends jsonModel({
  countries: sparseList(record(() => Country)),
  country: text,
  states: sparseList(record(() => CountyState)),
}) {}
