import { flag, jsonModel, record, text } from '../../shared/json_model';
import { WineProfile } from './wine_profile';

/** The customer's wine profile, in the form that the back end stores. */
export class Profile extends jsonModel({
  adventurous: flag,
  bottlesPerWeek: text,
  expertLevel: text,
  colourPreference: text,
  subStylePreference: text,
  spendEveryDay: text,
  spendSpecial: text,
  wineProfile: record(() => WineProfile),
}) {}
