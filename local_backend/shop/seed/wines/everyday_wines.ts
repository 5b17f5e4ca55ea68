import { grapeCalled } from '../grapes.ts';
import { seedMakers } from '../makers/all_makers.ts';
import { choose, pick } from '../words.ts';
import { type Wine, wineOf } from './wine.ts';

const finest: Record<string, readonly string[]> = {
  red: ['Reserve', 'Old Vines', 'Barrel Selection', 'Single Block'],
  white: ['Reserve', 'Old Vines', 'Lees Aged', 'Single Block'],
  other: ['Special Cuvée', 'Family Reserve', 'Anniversary Cuvée'],
};

/** Changed values for the best wine of some winemakers, by the winemaker's name. They replace the generated values. */
const bestOf: Record<string, Partial<Wine>> = {
  'Teresa Lamarosa': { bottlesToReserve: [12] },
  'Pieter Rooiklipper': { sorvinOnly: true },
};

/** Generates the wines of every winemaker from their three grapes and their vineyards. */
export const everydayWines: Wine[] = seedMakers.flatMap((maker) => {
  const [main, second, third] = maker.grapes.map(grapeCalled);
  if (!main || !second || !third) return [];
  const [site, otherSite] = maker.sites;
  const colour = / (Red|White)$/.exec(main.style)?.[1]?.toLowerCase() ?? 'other';
  const best = choose(maker.name, finest[colour] ?? []);
  return [
    wineOf(maker, main, main.name),
    wineOf(maker, main, `${site} ${main.name}`, 1.25),
    wineOf(maker, second, `${otherSite} ${second.name}`, 1.1),
    wineOf(maker, third, third.name, 1.05),
    {
      ...wineOf(maker, main, `${otherSite} ${best} ${main.name}`, 1.7),
      canBeReserved: pick(maker.name, 3) === 0,
      ...bestOf[maker.name],
    },
  ];
});
