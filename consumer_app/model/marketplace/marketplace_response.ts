import { flag, int, jsonModel, record, text } from '../../shared/json_model';
import { Pitch } from './pitch';

/** The number of bids for a group deal, compared to its limits. The back end calls a group deal a pitch. */
export class PitchProgress extends jsonModel({
  numberLeft: int,
  numberSold: int,
  /** The minimum number of cases that must be sold, as a percentage of the maximum. */
  minPerc: int,
  soldPerc: int,
  /** The number of further bids that the deal needs to take place. */
  dealOutstanding: int,
  dealIsOn: flag,
}) {}

/** A group deal, with its progress and this customer's bids. */
export class MarketplaceResponse extends jsonModel({
  /** The number of this customer's bids. */
  bidCount: int,
  pitch: record(() => Pitch),
  upcoming: text,
  pitchProgress: record(() => PitchProgress),
}) {}
