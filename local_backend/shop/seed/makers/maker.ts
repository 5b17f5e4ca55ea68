/** A winemaker, brewery or other producer, with the texts by which the shop presents them. */
export interface SeedProducer {
  name: string;
  /** Missing for a company. */
  pronoun?: 'she' | 'he';
  country: string;
  region: string;
  land: string;
  cellar: string;
  story?: string;
  /** The URL of a film about the producer. */
  film?: string;
}

/** An independent winemaker, from whose data the shop's wines are generated. */
export interface SeedMaker extends SeedProducer {
  /** Names of two vineyards, as printed on the labels. */
  sites: readonly [string, string];
  /** The three grapes that the winemaker grows, the most important one first. Each has a line in `grapes.ts`. */
  grapes: readonly [string, string, string];
  /** A dish that the winemaker cooks, recommended with their wines. */
  dish: string;
}
