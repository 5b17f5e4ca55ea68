import { WineStyle } from '../../model/wine_profile/wine_style';

const paragraphs = (...texts: string[]) => texts.join('\n\n');

const sameForAll = (text: string) => ({ general: text, personal: text });

const fruityRedGrapes =
  'If you like your reds simple and easy, Merlot, Beaujolais and Cotes du Rhone are your go-to wines here, while more serious red drinkers will enjoy Pinot Noir, Carignan and Syrah.';
const fruityWhiteGrapes =
  'We reckon you’ll also love similar refreshing grapes like Albarino, Verdejo and Gruner Veltliner - can’t wait to show you!';
const richWhiteGrapes =
  'Also look out for unashamedly big styles like white Rioja, Gewurztraminer, Viognier and white Rhone.';

/** Describes the wine styles. `general` is for all customers, `personal` for those who like the style. */
export const wineStyleTexts = {
  descriptions: {
    [WineStyle.DessertFortified]: sameForAll(
      paragraphs(
        'Dinner ain’t dinner without pudding, and pudding ain’t pudding without dessert wine. You’re savvy to a world of the best value wines out there - so much flavour, complexity and length, without the big price tag because most people haven’t cottoned on to them.',
        'Try everything from fresh and fragrant Muscat, to noble Riesling, Sauternes, Sherry and Port.',
      ),
    ),
    [WineStyle.Rose]: {
      general:
        'Rosé is for real  - you can’t beat a chilled glass of the pink stuff on a hot summer’s day. Whether it’s pale and classy from Provence, or bright and pink from Spain, pass the ice bucket and let the good times flow.',
      personal:
        'Rosé is for real and we agree with you. You can’t beat a chilled glass of the pink stuff on a hot summer’s day. Whether it’s pale and classy from Provence, or bright and pink from Spain, pass the ice bucket and let the good times flow.',
    },
    [WineStyle.Sparkling]: sameForAll(
      'No matter what the occasion or budget, we’ll find the right fizz for you. From everyday Prosecco to luxurious Champagne, or if you’re up for something different, try English fizz, Cava or Pignoletto.',
    ),
    [WineStyle.FruityRed]: {
      general: paragraphs(
        'A soft, fruity style of red. Think juicy red fruits not black, and without the drying tannins of bigger reds. These wines are destined for sharing with friends.',
        fruityRedGrapes,
      ),
      personal: paragraphs(
        'You love a soft, fruity style of red. Think juicy red fruits not black, and without the drying tannins of bigger reds. These wines are destined for sharing with friends.',
        fruityRedGrapes,
      ),
    },
    [WineStyle.SmoothRed]: {
      general:
        'Opulent, rich reds with a nice smooth and satisfying finish. These wines come from hot places where the winemakers know how to make their wines silky smooth using oak. Rioja is the gold standard here, along with Malbec, Chianti, Pinotage and Portuguese reds.',
      personal:
        'You like a little luxury in your life - opulent, rich reds with a nice smooth and satisfying finish. These wines come from hot places where the winemakers know how to make their wines silky smooth using oak. Rioja is the gold standard here, along with Malbec, Chianti, Pinotage and Portuguese reds.',
    },
    [WineStyle.BigRed]: sameForAll(
      paragraphs(
        'Full-bodied and brimming with jammy fruit, texture from tannins (the stuff in grape skins and seed) and hints of smoke and spice (all the good stuff), these wines have everything. Great for pairing with food with big flavours, and impressing your mates.',
        'Look out for other big powerful reds like Shiraz, Zinfandel, Appassimento and erm… more Shiraz.',
      ),
    ),
    [WineStyle.CrispWhite]: {
      general: paragraphs(
        'Easy drinking with just the right balance of freshness and flavour.',
        'Includes everything from Italian Pinot Grigio and New Zealand Pinot Gris, right through to Chenin Blanc, Riesling and Chablis.',
      ),
      personal: paragraphs(
        'Looks like Pinot Grigio is your thing, so head for crisp whites. They’re easy drinking with just the right balance of freshness and flavour.',
        'You should like everything from Italian Pinot Grigio and New Zealand Pinot Gris, right through to Chenin Blanc, Riesling and Chablis.',
      ),
    },
    [WineStyle.FruityWhite]: {
      general: paragraphs(
        'Zingy, tropical, lemon and lime flavours all in one, like a big bowl of fresh fruit salad on a hot day. Mmm.',
        fruityWhiteGrapes,
      ),
      personal: paragraphs(
        'You like a refreshing glass of chilled Sauvignon - who doesn’t? All those zingy, tropical, lemon and lime flavours in one, like a big bowl of fresh fruit salad on a hot day. Mmm.',
        fruityWhiteGrapes,
      ),
    },
    [WineStyle.RichWhite]: {
      general: paragraphs(
        'Big on flavour, with no apologies needed. Chardonnay is the main grape here, ranging from big buttery Aussie to refined and elegant Burgundy. The magic ingredient in the winemaking of these wines is oak.',
        richWhiteGrapes,
      ),
      personal: paragraphs(
        'You like your whites big on flavour, with no apologies needed. Chardonnay is the main grape here, ranging from big buttery Aussie to refined and elegant Burgundy. The magic ingredient in the winemaking of these wines is oak.',
        richWhiteGrapes,
      ),
    },
    [WineStyle.SweetWhite]: {
      general:
        'A hint of sweetness - wines like Moscato, Anjou, Vouvray and some German and Alsace whites. A gentle spritz - even better. You know these wines go down easy by themselves, or are an amazing match for spicy Asian food.',
      personal:
        'You like your whites with a hint of sweetness - wines like Moscato, Anjou, Vouvray and some German and Alsace whites. A gentle spritz - even better. You know these wines go down easy by themselves, or are an amazing match for spicy Asian food.',
    },
  },
};
