/** Extra data for a customer's public profile. The other data is computed, for example from the customer's posts. */
export interface SeedProfile {
  /** The number of followers in addition to those in the seed data. */
  followers?: number;
  following?: number;
  /** Hidden from other customers. */
  isPrivate?: boolean;
}

/** The extra data of each profile, by the customer's `urlString`. */
export const seedProfiles: Record<string, SeedProfile | undefined> = {
  'orlo-brightwell': { followers: 12_345, following: 10_877 },
  'hannah-birch': { isPrivate: true },
};

interface ReportReason {
  id: number;
  code: string;
  reason: string;
  active: boolean;
}

/**
 * Reasons for reporting a customer or a winemaker. The back end refuses inactive ones, so the app must not offer them.
 */
export const reportReasons: ReportReason[] = [
  { id: 1, code: 'RUDE', reason: 'They are rude or threatening', active: true },
  { id: 2, code: 'ADVERT', reason: 'They only want to sell something', active: true },
  { id: 3, code: 'BEER', reason: 'They prefer beer', active: false },
  { id: 4, code: 'PRETENCE', reason: 'They pretend to be somebody else', active: true },
  {
    id: 5,
    code: 'UNFIT',
    reason:
      'They post words or pictures that nobody wants to see with a glass of wine in their hand',
    active: true,
  },
];
