import type { SeedProducer } from './maker.ts';

/** Winemakers who have a page, but no wine on sale yet. */
export const newcomers: SeedProducer[] = [
  {
    name: 'Tamsin Gorsehill',
    pronoun: 'she',
    country: 'England',
    region: 'Cornwall',
    land: 'Four acres above the sea, where the gorse flowers all winter and the vines lean east.',
    cellar:
      'Her first barrels lie in an old lifeboat station. The door still opens at the push of a lever.',
    story:
      'Tamsin drew charts for the coastguard until she noticed that her own hillside had the best weather on the map. The first bottles will be ready in two years. She has promised one to the lifeboat crew.',
  },
];
