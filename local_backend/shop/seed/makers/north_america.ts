import type { SeedMaker } from './maker.ts';

export const northAmericanMakers: SeedMaker[] = [
  {
    name: 'Wade Tennacott',
    pronoun: 'he',
    country: 'USA',
    region: 'Lodi',
    sites: ['Boxcar', 'Levee Road'],
    grapes: ['Zinfandel', 'Cabernet Sauvignon', 'Chardonnay'],
    dish: 'smoked brisket and pickles',
    land: 'Sandy river soil kept the root louse away, so these vines still grow on their own feet.',
    cellar: 'He ferments in old dairy tanks with the name of the dairy still on the side.',
    story:
      'Wade’s great-grandfather shipped grapes east by rail in the dry years, with strict instructions on how not to turn them into wine. Wade follows the same instructions the other way round.',
  },
  {
    name: 'June Attwater-Reyes',
    pronoun: 'she',
    country: 'USA',
    region: 'Willamette Valley',
    sites: ['Heron Creek', 'Lantern Hill'],
    grapes: ['Pinot Noir', 'Pinot Gris', 'Chardonnay'],
    dish: 'cedar-plank salmon',
    land: 'Volcanic red clay holds the winter rain, so she has never laid a single irrigation pipe.',
    cellar: 'Forty small ferments, each with its own handwritten diary.',
    story:
      'June delivered babies for twenty years and says that harvest is quieter. She trusts her nose, sleeps in the winery in October and has never lost a barrel.',
  },
  {
    name: 'Dell Hawksworthy',
    pronoun: 'he',
    country: 'USA',
    region: 'Paso Robles',
    sites: ['Tin Windmill', 'Coyote Rise'],
    grapes: ['Zinfandel', 'Syrah', 'Viognier'],
    dish: 'tri-tip with chilli beans',
    land: 'Daytime heat drops by twenty-five degrees after dark, as if somebody had opened a fridge.',
    cellar: 'The winery is two shipping containers and a very good coffee machine.',
    story:
      'Dell restored windmills until one of them came with a vineyard attached. He had meant to sell the grapes. Then he tasted them, rang his bank and apologised in advance.',
  },
  {
    name: 'Simone Larchevault',
    pronoun: 'she',
    country: 'Canada',
    region: 'Okanagan Valley',
    sites: ['Osprey Bench', 'Cold Lake'],
    grapes: ['Merlot', 'Riesling', 'Late Harvest Muscat'],
    dish: 'maple-glazed duck',
    land: 'The lake never freezes, and on winter nights it keeps the vines just warm enough to survive.',
    cellar:
      'She picks the sweet wine at minus eight, by tractor headlight, with hot soup afterwards.',
    story:
      'Simone fought forest fires in summer and wanted a job with fewer surprises. She chose winemaking, in Canada. She laughs about it now.',
  },
];
