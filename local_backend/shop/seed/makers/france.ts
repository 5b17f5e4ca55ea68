import type { SeedMaker } from './maker.ts';

export const frenchMakers: SeedMaker[] = [
  {
    name: 'Odile Ferrandoux',
    pronoun: 'she',
    country: 'France',
    region: 'Languedoc',
    sites: ['La Caillasse', 'Vent d’Autan'],
    grapes: ['Carignan', 'Syrah', 'Picpoul'],
    dish: 'cassoulet with a crust of breadcrumbs',
    land: 'Her terraces are so steep that the horse does the ploughing and the goats do the weeding.',
    cellar: 'Whole bunches go into concrete tanks that her grandfather poured in 1951.',
    story:
      'Odile was a village schoolteacher until the co-operative offered to grub up her grandfather’s vines for the subsidy. She sold her car, kept the vines and learnt winemaking from library books. The first vintage filled 900 bottles, and the whole village turned up to stick on the labels.',
  },
  {
    name: 'Solène Auberjac',
    pronoun: 'she',
    country: 'France',
    region: 'Southern Rhône',
    sites: ['Les Galets Bleus', 'Combe Noire'],
    grapes: ['Syrah', 'Grenache Rosé', 'Viognier'],
    dish: 'daube of beef with orange peel',
    land: 'Round stones the size of loaves soak up the sun all day and warm the vines all night.',
    cellar:
      'She treads the first tank of every harvest by foot, because she likes to know how it feels.',
    story:
      'Solène ran other people’s cellars on three continents before coming home to eleven hectares and a leaking roof. She makes the wine she missed while she was away: generous, peppery and never in a hurry.',
  },
  {
    name: 'Thibault Marescal',
    pronoun: 'he',
    country: 'France',
    region: 'Bordeaux',
    sites: ['Clos du Passeur', 'Grand Talus'],
    grapes: ['Merlot', 'Cabernet Franc', 'Sauvignon Blanc'],
    dish: 'entrecôte grilled over vine cuttings',
    land: 'His clay sits on the wrong side of a famous road, which keeps the wine superb and the price sane.',
    cellar: 'Barrels are bought second-hand from the grand neighbours he used to work for.',
    story:
      'Thibault spent fifteen years making classed growths that he could not afford to drink. When a retired river pilot offered him six hectares of old Merlot, he signed the papers on the bonnet of a van. He still drives the van.',
  },
  {
    name: 'Jeanne Roquebert',
    pronoun: 'she',
    country: 'France',
    region: 'Burgundy',
    sites: ['En Charbonnet', 'Les Murgers Hauts'],
    grapes: ['Chardonnay', 'Pinot Noir', 'Gamay'],
    dish: 'gougères hot from the oven',
    land: 'Thirty tiny plots in four villages, the smallest of them just nine rows wide.',
    cellar:
      'Nothing is pumped: the cellar has three floors, and the wine moves downhill by itself.',
    story:
      'There was no family estate for Jeanne to inherit, so she collected one, a row here and a row there, mostly from growers who were ready to retire. Her map looks like a jigsaw puzzle. Her Chardonnay tastes like the picture on the box.',
  },
  {
    name: 'Lucien Vaudreval',
    pronoun: 'he',
    country: 'France',
    region: 'Beaujolais',
    sites: ['La Bicyclette', 'Roche Rose'],
    grapes: ['Gamay', 'Chardonnay', 'Pinot Noir Rosé'],
    dish: 'saucisson baked in brioche',
    land: 'Pink granite crumbles under your boots here, and nothing but Gamay has ever been happy in it.',
    cellar: 'He seals whole berries in a cold tank and leaves them alone for eleven days.',
    story:
      'Lucien raced bicycles until his knees gave out on a hill he now owns. He bottles early, drinks it cool and believes that a good red should be finished before the card game is.',
  },
  {
    name: 'Maëlle Kersanton',
    pronoun: 'she',
    country: 'France',
    region: 'Loire Valley',
    sites: ['Tuffeau Blanc', 'Les Hirondelles'],
    grapes: ['Chenin Blanc', 'Cabernet Franc', 'Demi-Sec Chenin'],
    dish: 'river perch in butter',
    land: 'The vines stand on soft white limestone that was quarried for half the castles upstream.',
    cellar: 'Her cellar is a cave: twelve degrees in January, twelve degrees in August.',
    story:
      'Maëlle grew up on a fishing boat in Brittany and came to the Loire to study the river, not the wine. A neighbour needed hands for the harvest. Nineteen harvests later he works for her.',
  },
  {
    name: 'Armand Delestrac',
    pronoun: 'he',
    country: 'France',
    region: 'Provence',
    sites: ['Les Restanques', 'Cigale d’Or'],
    grapes: ['Grenache Rosé', 'Vermentino', 'Cinsault'],
    dish: 'aïoli with everything from the garden',
    land: 'Pine woods on three sides and the sea on the fourth keep the nights cool in August.',
    cellar: 'Grapes are picked by head torch at four in the morning and pressed before sunrise.',
    story:
      'Armand’s family sold their fruit to big names for three generations and never saw their own name on a bottle. He changed that in 2014 with one borrowed press and a very pale, very dry rosé.',
  },
  {
    name: 'Clothilde Ambreville',
    pronoun: 'she',
    country: 'France',
    region: 'Champagne',
    sites: ['Craie Vive', 'Les Douze Rangs'],
    grapes: ['Blanc de Blancs', 'Grand Brut', 'Rosé Brut'],
    dish: 'pike quenelles, on Sundays only',
    land: 'Four hectares of chalk, so white that the pickers wear sunglasses.',
    cellar: 'Every bottle rests for at least thirty months, which her bank manager calls a hobby.',
    story:
      'Growers with four hectares usually sell their grapes and sleep well. Clothilde keeps hers, turns the bottles by hand and has the forearms to prove it. She gave up a career in the violin section for this, and still plays to the cellar in winter.',
  },
  {
    name: 'Yves Tressarieu',
    pronoun: 'he',
    country: 'France',
    region: 'Alsace',
    sites: ['Storchenacker', 'Petit Beffroi'],
    grapes: ['Gewürztraminer', 'Riesling', 'Pinot Gris'],
    dish: 'onion tart with smoked bacon',
    land: 'Storks nest above the top terrace, and one row in ten is left unpicked for the birds.',
    cellar: 'The oval casks are older than the house and have each been given a name.',
    story:
      'Yves inherited a clock-repair shop and one cask of Riesling from the same aunt. The shop is closed. The cask is still in use, along with forty others, and everything leaves the cellar exactly on time.',
  },
];
