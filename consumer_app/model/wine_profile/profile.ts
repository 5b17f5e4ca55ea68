import { flag, jsonModel, record, text } from '../../shared/json_model';
import { WineProfile } from './wine_profile';

/** The customer's taste as the back end keeps it. */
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
