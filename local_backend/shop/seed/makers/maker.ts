/** Somebody who makes what the shop sells, as its buyers wrote them down. */
export interface SeedProducer {
  name: string;
  /** Absent for a company. */
  is?: 'she' | 'he';
  country: string;
  region: string;
  land: string;
  cellar: string;
  story?: string;
  /** The address of a film about them. */
  film?: string;
}

/** An independent winemaker. */
export interface SeedMaker extends SeedProducer {
  /** Names of their vineyards, as they stand on the labels. */
  sites: readonly [string, string];
  /** What they grow, the most planted first. Each is described in the table of grapes. */
  grapes: readonly [string, string, string];
  /** What they cook at home. */
  dish: string;
}
