import { flag, int, jsonModel, text } from '../../shared/json_model';
import { subscriptionTerms } from '../../strings/uk/subscription_terms';
import type { Choice } from '../choice';

const { fine, sweet, usual } = subscriptionTerms.tiers;

/** How much a bottle of the plan may cost. */
export class WinePlanTier extends jsonModel({
  /** Spelled as the back end does. */
  freeBottleEligiable: flag,
  friendlyName: text,
  id: int,
  name: text,
  priority: int,
  visibility: text,
}) {
  static tierMenuItems(tiers: readonly WinePlanTier[] = []): Choice<number | undefined>[] {
    return tiers.map(({ id, tierText }) => ({ value: id, text: tierText }));
  }

  get tierText(): string {
    if (this.name === 'FINE') return fine;
    return this.name === 'SWEET' ? sweet : usual;
  }
}
