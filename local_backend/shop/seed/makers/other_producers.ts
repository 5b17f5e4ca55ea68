import type { SeedProducer } from './maker.ts';

/** Producers of things other than wine. */
export const otherProducers: SeedProducer[] = [
  {
    name: 'Wrackline Brewing',
    country: 'England',
    region: 'Suffolk',
    land: 'The brewery stands on stilts, because the spring tides insist.',
    cellar: 'Two sisters, three tanks and a kettle from a school canteen.',
    story:
      'Wrackline began as a way to use up a boat shed. The boat is still in there, somewhere behind the malt.',
  },
  {
    name: 'Thornkettle Beer',
    country: 'England',
    region: 'Herefordshire',
    land: 'Hops grow up the back wall and, in a good summer, in through the window.',
    cellar: 'Everything ferments with a wild yeast that was caught in a jam jar.',
    story:
      'Four allotment neighbours shared a shed, then a recipe, then a mortgage. They still share the shed.',
  },
  {
    name: 'Hollowmere Still',
    country: 'England',
    region: 'Norfolk',
    land: 'The samphire is picked at low tide, by people who can read a clock.',
    cellar: 'Doreen, the copper still, holds two hundred litres and has a temper.',
    story:
      'Hollowmere’s distiller repaired church organs before he built a still out of the spare pipes. It hums a little in F sharp.',
  },
  // This producer has only one product, and no `story`.
  {
    name: 'Fernhollow Liqueurs',
    country: 'England',
    region: 'Shropshire',
    land: 'An orchard, a shed and a great many ferns.',
    cellar: 'What is in the recipe stays in the shed.',
  },
];
