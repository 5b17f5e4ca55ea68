import { grapeCalled } from '../grapes.ts';
import { seedMakers } from '../makers/all_makers.ts';
import { seededChoice, seededNumber } from '../words.ts';
import { type Wine, wineOf } from './wine.ts';

const bestWineNames: Record<string, readonly string[]> = {
  red: ['Reserve', 'Old Vines', 'Barrel Selection', 'Single Block'],
  white: ['Reserve', 'Old Vines', 'Lees Aged', 'Single Block'],
  other: ['Special Cuvée', 'Family Reserve', 'Anniversary Cuvée'],
};

/** Overrides generated values of some winemakers' best wines. The keys are the winemakers' names. */
const bestWineOverrides: Record<string, Partial<Wine>> = {
  'Teresa Lamarosa': { bottlesToReserve: [12] },
  'Pieter Rooiklipper': { sorvinOnly: true },
};

/** Five wines of each winemaker, generated from their three grapes and two vineyards. */
export const everydayWines: Wine[] = seedMakers.flatMap((maker) => {
  const [main, second, third] = maker.grapes.map(grapeCalled);
  if (!main || !second || !third) return [];
  const [site, otherSite] = maker.sites;
  const colour = / (Red|White)$/.exec(main.style)?.[1]?.toLowerCase() ?? 'other';
  const bestName = seededChoice(maker.name, bestWineNames[colour] ?? []);
  return [
    wineOf(maker, main, main.name),
    wineOf(maker, main, `${site} ${main.name}`, 1.25),
    wineOf(maker, second, `${otherSite} ${second.name}`, 1.1),
    wineOf(maker, third, third.name, 1.05),
    {
      ...wineOf(maker, main, `${otherSite} ${bestName} ${main.name}`, 1.7),
      canBeReserved: seededNumber(maker.name, 3) === 0,
      ...bestWineOverrides[maker.name],
    },
  ];
});
