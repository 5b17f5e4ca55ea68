import { flag, int, jsonModel, record, text } from '../../shared/json_model';
import { Pitch } from './pitch';

/** How many have bid on a deal. */
export class PitchProgress extends jsonModel({
  numberLeft: int,
  numberSold: int,
  /** Where the minimum lies on the way to the maximum, in percent. */
  minPerc: int,
  soldPerc: int,
  /** The bids that are still needed. */
  dealOutstanding: int,
  dealIsOn: flag,
}) {}

/** A group deal, and what this customer has to do with it. */
export class MarketplaceResponse extends jsonModel({
  /** The customer's own bids. */
  bidCount: int,
  pitch: record(() => Pitch),
  upcoming: text,
  pitchProgress: record(() => PitchProgress),
}) {}
