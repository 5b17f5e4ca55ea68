import { flag, int, jsonModel, text } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import type { Choice } from '../choice';

const { fine, sweet, usual } = sharedSubscriptionTexts.tiers;

/** The price range of the bottles in a wine plan. */
export class WinePlanTier extends jsonModel({
  /** The misspelling is the back end's. */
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
