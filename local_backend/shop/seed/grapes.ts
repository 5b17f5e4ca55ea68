import { rowsOf } from './words.ts';

export interface Grape {
  /** Usually a grape, otherwise a type of wine, such as "Cava Brut". */
  name: string;
  style: string;
  alcohol: number;
  /** The approximate list price of an ordinary bottle of this grape. */
  price: number;
  /** For how many years after its vintage the wine can be kept, approximately. 0 means that the wine has no vintage. */
  ageingYears: number;
  tastes: string[];
  /** The grapes in the bottle. If missing, the wine's grape is taken from `name`. */
  blend?: string;
}

const table = `
Carignan | Fruity Red | 13.5 | 12 | 5 | sour cherry, wild thyme, cranberry, warm stones, blood orange
Syrah | Big Red | 14 | 14 | 8 | black olive, violets, cracked pepper, smoked bacon, blackberry
Merlot | Fruity Red | 13.5 | 12.5 | 5 | ripe plum, dark cherry, cocoa, bay leaf, damson
Cabernet Franc | Fruity Red | 13 | 13.5 | 6 | raspberry leaf, red pepper, pencil shavings, redcurrant, violets
Pinot Noir | Fruity Red | 13 | 17 | 6 | wild strawberry, forest floor, red cherry, rose petal, clove
Gamay | Fruity Red | 12.5 | 13 | 3 | crushed raspberry, peony, pink peppercorn, cherry stone, blueberry
Cinsault | Fruity Red | 12.5 | 12 | 3 | pomegranate, strawberry, dried herbs, hibiscus, cranberry
Garnacha | Fruity Red | 14 | 11.5 | 4 | ripe raspberry, white pepper, red liquorice, orange peel, strawberry jam
Old Vine Grenache | Fruity Red | 14.5 | 18 | 7 | baked raspberry, star anise, dried rose, kirsch, warm earth
Barbera | Fruity Red | 13.5 | 13 | 5 | morello cherry, blackberry, dried herbs, plum skin, almond
Blaufränkisch | Fruity Red | 13 | 14 | 6 | bramble, black pepper, blueberry, graphite, cherry
Tempranillo | Smooth Red | 13.5 | 12.5 | 7 | red plum, vanilla, cedar, dried fig, tobacco leaf
Touriga Nacional | Smooth Red | 14 | 14 | 9 | violets, blackcurrant, bergamot, dark chocolate, rock rose
Sangiovese | Smooth Red | 13.5 | 14.5 | 8 | sour cherry, dried oregano, leather, tomato leaf, balsamic
Nebbiolo | Smooth Red | 14 | 24 | 15 | rose, tar, dried cherry, truffle, liquorice root
Nero d’Avola | Smooth Red | 13.5 | 11.5 | 5 | black cherry, prune, sweet spice, fig, Mediterranean herbs
Pinotage | Smooth Red | 14 | 12.5 | 6 | mulberry, smoke, roasted coffee, plum, banana leaf
Carmenère | Smooth Red | 13.5 | 12 | 5 | black plum, green peppercorn, soy, mocha, blackcurrant leaf
Malbec | Smooth Red | 14 | 13.5 | 7 | blueberry, violets, dark plum, cocoa, sweet tobacco
Alicante Bouschet | Big Red | 14.5 | 13 | 8 | black cherry, eucalyptus, olive tapenade, bitter chocolate, bramble
Corvina | Big Red | 14.5 | 16 | 9 | dried cherry, raisin, cinnamon, chocolate, amaretto
Primitivo | Big Red | 14.5 | 12.5 | 5 | blackberry jam, fig, sweet spice, sun-dried tomato, prune
Shiraz | Big Red | 14.5 | 15 | 9 | dark plum, liquorice, black pepper, mint, blackberry
Cabernet Sauvignon | Big Red | 14 | 15 | 10 | blackcurrant, cedar, mint, dark chocolate, bay leaf
Zinfandel | Big Red | 15 | 15 | 6 | blackberry crumble, black pepper, vanilla, dried cranberry, root beer
Picpoul | Crisp White | 12.5 | 11 | 2 | lemon zest, sea spray, green apple, oyster shell, white blossom
Chenin Blanc | Crisp White | 13 | 12 | 6 | quince, green apple, honeycomb, wet stone, pear skin
Vermentino | Crisp White | 12.5 | 12 | 2 | grapefruit, fennel, sea salt, white almond, lemon thyme
Riesling | Crisp White | 12 | 13.5 | 10 | lime, green apple, slate, white peach, jasmine
Pinot Grigio | Crisp White | 12.5 | 11 | 2 | crisp pear, lemon, white flowers, almond, Alpine herbs
Bacchus | Crisp White | 11.5 | 16 | 2 | elderflower, cut grass, grapefruit, gooseberry, hedgerow
Assyrtiko | Crisp White | 13.5 | 19 | 6 | lemon pith, sea salt, smoke, chalk, passion fruit
Loureiro | Crisp White | 11 | 10.5 | 1 | lime leaf, orange blossom, green melon, bay, sherbet
Garganega | Crisp White | 12.5 | 11.5 | 3 | white peach, almond, camomile, lemon, melon
Viura | Crisp White | 12.5 | 11 | 3 | apple blossom, lemon curd, hazelnut, fennel, pear
Palomino | Crisp White | 12 | 14 | 4 | chalk, camomile, bruised apple, sea breeze, almond
Rabigato | Crisp White | 12.5 | 13.5 | 4 | lemon oil, acacia, wet slate, nectarine, mint
Furmint | Crisp White | 13 | 13.5 | 6 | quince, lemon, smoke, greengage, wild honey
Sauvignon Blanc | Fruity White | 12.5 | 13 | 2 | gooseberry, passion fruit, lime, tomato leaf, grapefruit
Albariño | Fruity White | 12.5 | 14.5 | 3 | white peach, lime zest, apricot, sea salt, honeysuckle
Verdejo | Fruity White | 13 | 11 | 2 | fennel, grapefruit, white peach, bay leaf, melon
Grüner Veltliner | Fruity White | 12.5 | 13.5 | 4 | white pepper, green apple, rocket, yellow plum, lime
Torrontés | Fruity White | 13 | 12 | 1 | rose petal, orange blossom, peach, lychee, lime
Fiano | Fruity White | 13 | 12.5 | 4 | pineapple, hazelnut, orange peel, basil, honeydew
Chardonnay | Rich White | 13.5 | 16 | 6 | ripe peach, toasted hazelnut, lemon curd, brioche, baked apple
Viognier | Rich White | 13.5 | 14 | 2 | apricot, honeysuckle, ginger, orange cream, white pepper
Pinot Gris | Rich White | 13 | 14.5 | 4 | baked pear, ginger, honey, yellow plum, almond
Gewürztraminer | Rich White | 13.5 | 15 | 4 | lychee, rose petal, candied ginger, Turkish delight, nutmeg
Godello | Rich White | 13.5 | 16 | 5 | yellow plum, wet granite, lemon cream, fennel, hazelnut
Semillon | Rich White | 12.5 | 14 | 10 | lemon butter, toast, lanolin, fresh fig, beeswax
Demi-Sec Chenin | Sweet White | 12 | 14 | 12 | baked apple, honey, quince jelly, camomile, marzipan | Chenin Blanc
Riesling Spätlese | Sweet White | 9 | 16 | 15 | ripe peach, lime cordial, slate, apricot, acacia honey | Riesling
Moscato | Sweet White | 5.5 | 12 | 1 | fresh grapes, peach, orange blossom, sage, mandarin | Muscat
Grenache Rosé | Rose | 12.5 | 13 | 1 | wild strawberry, pink grapefruit, white peach, garrigue, watermelon | Grenache
Pinot Noir Rosé | Rose | 12 | 13.5 | 1 | redcurrant, strawberry, rosehip, orange zest, cream | Pinot Noir
Garnacha Rosado | Rose | 13 | 10.5 | 1 | raspberry, pomegranate, rose petal, cherry drop, white pepper | Garnacha
Cava Brut | Sparkling | 11.5 | 14 | 0 | green apple, lemon peel, toasted almond, fennel, white flowers | Macabeo, Xarel·lo, Parellada
Prosecco | Sparkling | 11 | 13 | 0 | white pear, acacia, lemon sherbet, melon, green apple | Glera
Sparkling Albariño | Sparkling | 12 | 21 | 0 | lime, white peach, sea spray, fresh bread, ginger | Albariño
Blanc de Blancs | Sparkling | 12.5 | 42 | 0 | lemon curd, brioche, chalk, white blossom, green apple | Chardonnay
Grand Brut | Sparkling | 12 | 36 | 0 | baked apple, toasted brioche, red berries, hazelnut, honey | Pinot Noir, Chardonnay, Meunier
Rosé Brut | Sparkling | 12 | 27 | 0 | wild strawberry, blood orange, cream, redcurrant, biscuit | Pinot Noir
Classic English Brut | Sparkling | 12 | 29 | 0 | orchard apple, shortbread, lemon, hedgerow blossom, hazelnut | Chardonnay, Pinot Noir, Meunier
Fino | Dessert & Fortified | 15 | 13 | 0 | green almond, sea salt, camomile, fresh dough, lemon peel | Palomino
Pedro Ximénez | Dessert & Fortified | 17 | 18 | 0 | raisin, black treacle, dried fig, espresso, dark chocolate
Tawny | Dessert & Fortified | 20 | 22 | 0 | walnut, burnt caramel, dried apricot, orange peel, cinnamon | Touriga Nacional, Tinta Roriz
Sweet Szamorodni | Dessert & Fortified | 12 | 24 | 15 | dried apricot, orange marmalade, saffron, honey, walnut | Furmint, Hárslevelű
Late Harvest Muscat | Dessert & Fortified | 11.5 | 19 | 6 | candied orange, lychee, honey, ginger, jasmine | Muscat`;

export const grapes: Grape[] = rowsOf(table).map(
  ([name = '', style = '', alcohol, price, ageingYears, tastes = '', blend]) => ({
    name,
    style,
    alcohol: Number(alcohol),
    price: Number(price),
    ageingYears: Number(ageingYears),
    tastes: tastes.split(', '),
    blend,
  }),
);

const byName = new Map(grapes.map((grape) => [grape.name, grape]));

export function grapeCalled(name: string): Grape {
  const grape = byName.get(name);
  if (!grape) throw new Error(`There is no grape ${name}`);
  return grape;
}
