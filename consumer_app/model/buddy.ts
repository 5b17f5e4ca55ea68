import { flag, jsonModel, text } from '../shared/json_model';
import { shownName } from './friend';

/** A customer or a winemaker among the customer's friends. */
export class Buddy extends jsonModel({
  name: text,
  /** Stands for them in paths. */
  urlString: text,
  itemType: text,
  /** Absent for those whom nobody can follow. */
  iFollowThisBuddy: flag,
}) {
  get formattedName(): string {
    return shownName(this.name);
  }

  get isWinemaker(): boolean {
    return this.itemType === 'winemaker';
  }
}
