import { jsonModel, record, sparseList, text } from '../../shared/json_model';
import { Country } from './country';
import { CountyState } from './county_state';

/** The countries and states to choose from in an address form. `country` is the country of the customer's account. */
export class CountriesStatesResponse extends jsonModel({
  countries: sparseList(record(() => Country)),
  country: text,
  states: sparseList(record(() => CountyState)),
}) {}
