import type { SeedMaker } from './maker.ts';

export const iberianMakers: SeedMaker[] = [
  {
    name: 'Marisol Vega',
    pronoun: 'she',
    country: 'Spain',
    region: 'Campo de Borja',
    sites: ['Cuatro Cierzos', 'La Abuela'],
    grapes: ['Garnacha', 'Tempranillo', 'Garnacha Rosado'],
    dish: 'lamb shoulder roasted for five hours',
    land: 'Her bush vines have never seen a wire, a drip pipe or a summer without wind.',
    cellar: 'No oak, no rush: the Garnacha sleeps in old clay jars behind the house.',
    story:
      'Marisol’s grandmother planted the first vines with a crowbar, because the ground was too hard for a spade. When the buyers stopped calling, Marisol drove a boot full of samples to every bar in Zaragoza. By the tenth bar she had sold the vintage.',
  },
  {
    name: 'Iker Zubialdea',
    pronoun: 'he',
    country: 'Spain',
    region: 'Rioja',
    sites: ['Ardantza Zaharra', 'Dos Ermitas'],
    grapes: ['Tempranillo', 'Garnacha', 'Viura'],
    dish: 'potatoes stewed with chorizo',
    land: 'The mountains behind his village stop the Atlantic rain with about a kilometre to spare.',
    cellar:
      'He ages Tempranillo in a mix of French and American oak, tasting every barrel every Friday.',
    story:
      'Iker is the fourth of four brothers, and got the vineyard that none of the others wanted: the highest, the coldest and the furthest from the road. Climate change has made it the best of the lot. Family lunches are interesting.',
  },
  {
    name: 'Nuria Castellfort',
    pronoun: 'she',
    country: 'Spain',
    region: 'Penedès',
    sites: ['Turó del Vent', 'Font Freda'],
    grapes: ['Cava Brut', 'Rosé Brut', 'Garnacha Rosado'],
    dish: 'grilled spring onions with romesco',
    land: 'Fossil oyster shells turn up in every furrow, and she keeps the best ones on the window sill.',
    cellar: 'Each Cava has at least two years on its lees before anybody is allowed to pop it.',
    story:
      'Nuria was an engineer in a bottling plant, and counted other people’s corks for nine years. Now she puts in her own, about four hundred an hour on a good day, with the radio on.',
    film: 'https://www.youtube.com/watch?v=NineYrsCava',
  },
  {
    name: 'Xoán Barreiriña',
    pronoun: 'he',
    country: 'Spain',
    region: 'Rías Baixas',
    sites: ['Marea Alta', 'O Cruceiro'],
    grapes: ['Albariño', 'Godello', 'Sparkling Albariño'],
    dish: 'octopus with paprika and potatoes',
    land: 'The vines hang from granite posts, high enough to grow cabbages underneath.',
    cellar: 'Six months on the lees, then straight into bottle with the sea air still in it.',
    story:
      'Half the year Xoán rakes cockles, the other half he makes Albariño, and he insists that they are the same job. The vineyard ends where the beach begins. So does lunch.',
  },
  {
    name: 'Pilar Olmedana',
    pronoun: 'she',
    country: 'Spain',
    region: 'Rueda',
    sites: ['Las Avutardas', 'Pozo Hondo'],
    grapes: ['Verdejo', 'Sauvignon Blanc', 'Tempranillo'],
    dish: 'garlic soup with a poached egg',
    land: 'At 800 metres a July night needs a jumper, and the grapes keep all their zip.',
    cellar: 'The fruit arrives at night in small crates and never gets above ten degrees.',
    story:
      'Pilar’s father said that nobody would ever pay more than the price of bread for Verdejo. She framed the first invoice that proved him wrong and hung it above his chair. He is now her best salesman.',
  },
  {
    name: 'Rafael Montesquil',
    pronoun: 'he',
    country: 'Spain',
    region: 'Jerez',
    sites: ['Levante', 'Patio Viejo'],
    grapes: ['Fino', 'Pedro Ximénez', 'Palomino'],
    dish: 'fried anchovies in a paper cone',
    land: 'The chalk here is so bright that the rows are easier to prune on cloudy days.',
    cellar:
      'Casks are topped up, never emptied, so every bottle holds a drop of his great-grandfather’s wine.',
    story:
      'When the big bodega next door moved to a business park, Rafael bought 112 old casks at the clearance sale, with no building to put them in. They spent a winter in the church hall. The priest still gets a bottle at Easter.',
  },
  {
    name: 'Inês Valadouro',
    pronoun: 'she',
    country: 'Portugal',
    region: 'Douro',
    sites: ['Patamares', 'Quinta da Gralha'],
    grapes: ['Touriga Nacional', 'Tawny', 'Rabigato'],
    dish: 'kid roasted with rice in the same oven',
    land: 'Her walls hold up more stone than her house, and every one was built without mortar.',
    cellar: 'Twenty local grapes are picked together and trodden in granite troughs, to music.',
    story:
      'Inês studied bridges, and the first thing she built on the family land was a way to reach it. The terraces above the river had been abandoned for thirty years. Underneath the brambles the vines were still alive.',
  },
  {
    name: 'Duarte Pessegueira',
    pronoun: 'he',
    country: 'Portugal',
    region: 'Alentejo',
    sites: ['Monte das Cegonhas', 'Sobreiro Só'],
    grapes: ['Alicante Bouschet', 'Touriga Nacional', 'Fiano'],
    dish: 'black pork with clams',
    land: 'Cork oaks stand among the vines, so the stopper grows beside the wine.',
    cellar: 'Clay jars as tall as a man, sealed with a finger of olive oil.',
    story:
      'Duarte shears cork in summer, makes wine in autumn and tells long stories in winter. His reds are like the last of these: warm, dark and better with a fire going.',
  },
  {
    name: 'Teresa Lamarosa',
    pronoun: 'she',
    country: 'Portugal',
    region: 'Vinho Verde',
    sites: ['Ribeira Fria', 'Casa do Milho'],
    grapes: ['Loureiro', 'Albariño', 'Pinot Noir Rosé'],
    dish: 'sardines on yesterday’s bread',
    land: 'Rain falls on two hundred days a year, and Teresa says that the other days are overrated.',
    cellar: 'A whisper of natural fizz is left in the bottle, just enough to tickle.',
    story:
      'Teresa delivered the post in four valleys, and knew exactly which small plots had the best grapes and the oldest owners. She now rents thirty-one of them. The owners are paid in wine, and insist on quality control.',
  },
];
