import type { SeedMaker } from './maker.ts';

export const northernMakers: SeedMaker[] = [
  {
    name: 'Tom Ashdown',
    pronoun: 'he',
    country: 'England',
    region: 'Kent',
    sites: ['Larkchalk', 'Oast Field'],
    grapes: ['Bacchus', 'Classic English Brut', 'Chardonnay'],
    dish: 'dressed crab with brown bread',
    land: 'On a clear day you can see France from the top row, and Tom likes to wave.',
    cellar: 'The winery is a converted hop store, and still smells faintly of beer when it rains.',
    story:
      'Tom’s father grew apples, and thought that vines were a phase. The apples went to make room for more vines in 2016. His father now runs the tours, and tells everybody that it was his idea.',
  },
  {
    name: 'Imogen Fairlight',
    pronoun: 'she',
    country: 'England',
    region: 'Sussex',
    sites: ['Skylark Down', 'Flint Barn'],
    grapes: ['Classic English Brut', 'Rosé Brut', 'Pinot Noir'],
    dish: 'fish and chips, eaten from the paper',
    land: 'South-facing chalk, a sea breeze and 6,000 sheep who mow the grass in winter.',
    cellar: 'She keeps back a third of every good year, for the years that are not.',
    story:
      'Imogen forecast the weather on local radio, and got tired of apologising for it. She used eleven years of her own data to pick the driest slope in the county. It rained all through her first harvest.',
  },
  {
    name: 'Anke Rebstöckl',
    pronoun: 'she',
    country: 'Germany',
    region: 'Mosel',
    sites: ['Schieferkanzel', 'Sonnenstiege'],
    grapes: ['Riesling', 'Riesling Spätlese', 'Pinot Noir Rosé'],
    dish: 'trout from the smokehouse',
    land: 'The slate slope is so steep that the pickers clip themselves to a rope.',
    cellar: 'Wild yeasts, old casks, and no decisions before the second cup of coffee.',
    story:
      'Anke climbed mountains for a living until she noticed that the best climb was behind her grandmother’s house. She cleared the brambles from the terraces with a chainsaw and a harness.',
  },
  {
    name: 'Lorenz Traubmoser',
    pronoun: 'he',
    country: 'Austria',
    region: 'Kamptal',
    sites: ['Lösswand', 'Kirschgraben'],
    grapes: ['Grüner Veltliner', 'Riesling', 'Blaufränkisch'],
    dish: 'schnitzel as large as the plate',
    land: 'Walls of fine yellow dust, blown here in the ice age, hold the summer’s warmth into autumn.',
    cellar: 'The cellar door is one metre sixty high. Lorenz is one metre ninety-four.',
    story:
      'Lorenz played the tuba in a touring brass band and drank Grüner in nineteen countries. None tasted like home. He swapped the tour bus for a tractor and plays at the village wine fair, loudly.',
  },
  {
    name: 'Zsófia Kerekhegy',
    pronoun: 'she',
    country: 'Hungary',
    region: 'Tokaj',
    sites: ['Kútpad', 'Aranyló'],
    grapes: ['Furmint', 'Sweet Szamorodni', 'Pinot Gris'],
    dish: 'chicken paprikash with pinched noodles',
    land: 'Two rivers meet below the hill, and their mists decide every autumn how sweet the year will be.',
    cellar: 'A black velvet mould covers the cellar walls, and she would not dream of cleaning it.',
    story:
      'Zsófia’s great-grandfather buried his best bottles in 1950 and drew a map. She found the map in a cookery book. The wine was magnificent, and she has been trying to match it since.',
  },
  {
    name: 'Eleni Vathyrema',
    pronoun: 'she',
    country: 'Greece',
    region: 'Santorini',
    sites: ['Mavri Petra', 'Anemos'],
    grapes: ['Assyrtiko', 'Late Harvest Muscat', 'Cinsault'],
    dish: 'fava beans with capers',
    land: 'The vines are woven into baskets on the ground, so that the wind cannot find the grapes.',
    cellar:
      'She works in a cave cut into volcanic ash, with the best view of any bottling line we know.',
    story:
      'Visitors offered Eleni a fortune for the land: it would have made a fine infinity pool. She said no four times. The vines are older than the hotel industry, and she expects them to outlive it.',
  },
];
