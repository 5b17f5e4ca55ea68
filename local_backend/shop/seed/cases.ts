import { offers } from '../subscriptions/offers.ts';
import type { WineCase } from './item.ts';
import { packedCases } from './packed_cases.ts';
import { seededChoice, htmlList, seededNumber, shopPrice } from './words.ts';

const firstId = 40101;

const clubTexts = {
  subscriptionCaseFrequency: 'Every 3 months',
  subscriptionCasePrice: '£119.88',
  subscriptionCaseQuantity: '12 bottles',
  subscriptionCaseNextDueDate: 'In the first week of next month',
  subscriptionCaseFreeBottle: 'A free bottle in every case',
  subscriptionCaseFreeDelivery: 'Free delivery',
};

export const seedCases: WineCase[] = packedCases.map((each, index) => {
  const bottles = each.contents.reduce((sum, line) => sum + line.quantity, 0);
  const total = (price: 'listPrice' | 'sorvinPrice') =>
    each.contents.reduce((sum, { product, quantity, isFree }) => {
      return sum + (isFree ? 0 : product[price] * quantity);
    }, 0);
  const listPrice = shopPrice(total('listPrice'));
  const sorvinPrice = shopPrice(total('sorvinPrice') * 0.94);
  const numberOfRatings = 30 + seededNumber(each.urlString, 900);
  const [first, last] = [each.contents[0]?.product, each.contents.at(-1)?.product];
  const isClub = offers.some(({ itemUrl }) => itemUrl === each.urlString);
  return {
    ...each,
    id: firstId + index,
    productFamily: { id: 56000 + index, name: each.name.replace(/^The /, '') },
    canBeReserved: isClub,
    productType: 'case',
    caseType: each.caseType ?? 'Mixed',
    caseSize: each.caseSize ?? `${bottles} ${each.caseType === 'Beer' ? 'cans' : 'bottles'}`,
    listPrice,
    salePrice: shopPrice(listPrice * 0.9),
    sorvinPrice,
    bottlePrice: Math.round((sorvinPrice / bottles) * 100) / 100,
    stockLevel: each.stockLevel ?? 40 + seededNumber(each.name, 200),
    numberOfRatings,
    wouldBuyAgain: Math.round(numberOfRatings * 0.91),
    voucherEligible: !each.preOrder,
    wineStyles: each.contents.map(({ product }) => product.wineStyle ?? 'Other').join(', '),
    texts: {
      whatWeSay: htmlList([
        `Open the ${first?.label} first. Hide the ${last?.label} from your guests.`,
        seededChoice(each.name, [
          `All ${bottles} come from makers we know by their first names.`,
          'Tasting notes for every one of them are in the box.',
          'If one isn’t for you, tell us, and you get your money back.',
          `Bought one by one they would cost £${listPrice.toFixed(2)}. We checked.`,
        ]),
      ]),
      ...(isClub ? clubTexts : {}),
      subscriptionCaseType: isClub ? each.urlString : 'Content not found.',
      ...each.texts,
    },
  };
});
