import { flag, jsonModel, text } from '../shared/json_model';
import { shownName } from './friend';

/** A person whom the customer follows or could follow: another customer, or a winemaker. */
export class Buddy extends jsonModel({
  name: text,
  /** Identifies the person in the paths of requests. */
  urlString: text,
  itemType: text,
  /** True if the customer follows this person. If missing, the app shows no button to follow them. */
  iFollowThisBuddy: flag,
}) {
  get formattedName(): string {
    return shownName(this.name);
  }

  get isWinemaker(): boolean {
    return this.itemType === 'winemaker';
  }
}
