import type { SeedMaker } from './maker.ts';

export const italianMakers: SeedMaker[] = [
  {
    name: 'Chiara Montevago',
    pronoun: 'she',
    country: 'Italy',
    region: 'Tuscany',
    sites: ['Poggio Storto', 'La Civetta'],
    grapes: ['Sangiovese', 'Merlot', 'Vermentino'],
    dish: 'pappardelle with wild boar',
    land: 'The hill faces east, so the grapes get the morning sun and skip the worst of the afternoon.',
    cellar: 'Big old chestnut casks, because she finds that new oak talks over the wine.',
    story:
      'Chiara restored frescoes until a ceiling in Siena ended her career and very nearly her left foot. She brings the same patience to Sangiovese: take away what does not belong, and stop.',
  },
  {
    name: 'Sandro Belcolletti',
    pronoun: 'he',
    country: 'Italy',
    region: 'Piedmont',
    sites: ['Bricco Nebbia', 'Tre Tigli'],
    grapes: ['Barbera', 'Nebbiolo', 'Moscato'],
    dish: 'tajarin with butter and far too much truffle',
    land: 'Fog fills the valley every October morning and stops, politely, at his bottom row.',
    cellar: 'The Nebbiolo stays in cask until his mother says that it is ready.',
    story:
      'Sandro’s truffle dog found the old boundary stones of a vineyard that was on no map. He planted it again, named the first wine after the dog, and gives her a spoonful every birthday.',
  },
  {
    name: 'Ottavia Pernigotto',
    pronoun: 'she',
    country: 'Italy',
    region: 'Veneto',
    sites: ['Le Marogne', 'Campo Lungo'],
    grapes: ['Corvina', 'Prosecco', 'Garganega'],
    dish: 'risotto cooked in red wine',
    land: 'Dry-stone walls run along the contour lines, and lizards run along the walls.',
    cellar: 'Part of the crop is dried on bamboo racks for a hundred days, with the windows open.',
    story:
      'Ottavia took over at twenty-three, when most of the staff had known her in a pram. She raised their wages, halved the yields and waited. Nobody calls her “la piccola” any more, except on her birthday.',
  },
  {
    name: 'Nino Scalafiore',
    pronoun: 'he',
    country: 'Italy',
    region: 'Sicily',
    sites: ['Contrada Cenere', 'Due Mulini'],
    grapes: ['Nero d’Avola', 'Syrah', 'Fiano'],
    dish: 'pasta with sardines and wild fennel',
    land: 'Black sand from the volcano drains so fast that the vines have to dig ten metres for a drink.',
    cellar: 'He cools the tanks with well water and a great deal of arm-waving.',
    story:
      'Nino came back from a fish market in Hamburg with savings, a cough and a plan. The plan was lemons. Frost took the lemons, and the vines between them turned out to be eighty years old.',
  },
  {
    name: 'Donata Masserina',
    pronoun: 'she',
    country: 'Italy',
    region: 'Puglia',
    sites: ['Terra Rossa', 'Il Trullo Blu'],
    grapes: ['Primitivo', 'Nero d’Avola', 'Grenache Rosé'],
    dish: 'orecchiette with bitter greens',
    land: 'The soil is the colour of brick dust and gets into everything, including the dog.',
    cellar:
      'She lets the last bunches shrivel a little on the vine, for a spoonful of extra richness.',
    story:
      'Donata’s aunts run the bottling line, her uncles prune, and she gets the blame. The family sold wine by the tanker until she poured a glass for a visiting buyer and refused to tell him the price.',
  },
  {
    name: 'Elio Rautscher',
    pronoun: 'he',
    country: 'Italy',
    region: 'Alto Adige',
    sites: ['Steinalm', 'Sonnleiten'],
    grapes: ['Pinot Grigio', 'Pinot Noir', 'Gewürztraminer'],
    dish: 'bread dumplings in broth',
    land: 'Snow lies above the vines in May and palm trees grow below them, a cable car ride apart.',
    cellar:
      'The grapes come down the mountain on a little monorail that he built out of ski-lift parts.',
    story:
      'Elio teaches skiing when the vines are asleep and makes wine when the snow is. Both, he says, are about choosing a line and keeping your nerve.',
  },
];
