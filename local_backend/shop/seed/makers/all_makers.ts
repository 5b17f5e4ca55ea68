import { slugOf } from '../words.ts';
import { frenchMakers } from './france.ts';
import { iberianMakers } from './iberia.ts';
import { italianMakers } from './italy.ts';
import type { SeedMaker, SeedProducer } from './maker.ts';
import { northAmericanMakers } from './north_america.ts';
import { northernMakers } from './northern_europe.ts';
import { newcomers } from './newcomers.ts';
import { otherProducers } from './other_producers.ts';
import { southernMakers } from './southern_hemisphere.ts';

export type Maker = SeedMaker & { urlString: string };
export type Producer = SeedProducer & { urlString: string };

export const seedMakers: Maker[] = [
  ...frenchMakers,
  ...iberianMakers,
  ...italianMakers,
  ...northernMakers,
  ...southernMakers,
  ...northAmericanMakers,
].map(withUrlString);

/** All winemakers and producers that have a page in the app. */
export const seedProducers: Producer[] = [
  ...seedMakers,
  ...[...newcomers, ...otherProducers].map(withUrlString),
];

function withUrlString<T extends { name: string }>(maker: T): T & { urlString: string } {
  return { ...maker, urlString: slugOf(maker.name) };
}
