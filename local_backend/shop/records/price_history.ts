import type { Product } from '../seed/item.ts';
import { seededNumber, shopPrice } from '../seed/words.ts';
import { daysFromNow } from './dates.ts';

/**
 * Returns the current and the previous prices of a product, newest first. Each price comes with the ratings from the
 * period when it applied.
 */
export function priceHistory(product: Product) {
  const prices = Array.from({ length: product.pricePeriods }, (_, age) => {
    const sorvinPrice = age === 0 ? product.sorvinPrice : earlierPrice(product, age);
    return {
      listPrice: product.listPrice,
      salePrice: product.salePrice,
      sorvinPrice,
      startDate: daysFromNow(-60 - age * 150),
      endDate: daysFromNow(age === 0 ? 90 : 90 - age * 150),
      ...ratings(`${product.urlString} ${age}`, age === 0 ? product : undefined),
    };
  });
  return { ...vintageOf(product, product.id, product.vintage), prices };
}

/** Returns how customers have rated this vintage of a wine and the two before it. */
export function vintageRatings(product: Product) {
  if (!product.vintage) return [];
  const vintage = Number(product.vintage);
  return [0, 1, 2].map((age) => ({
    ...vintageOf(
      product,
      age === 0 ? product.id : 600000 + product.id * 3 + age,
      `${vintage - age}`,
    ),
    prices: [
      {
        sorvinPrice: product.sorvinPrice,
        ...ratings(`${product.urlString} ${vintage - age}`, age === 0 ? product : undefined),
      },
    ],
  }));
}

function vintageOf(product: Product, productId: number, vintage: string | undefined) {
  return {
    productId,
    productFamilyId: product.productFamily.id,
    productName: product.name,
    vintage,
    bottleSize: product.bottleSize,
  };
}

function earlierPrice({ urlString, sorvinPrice }: Product, age: number): number {
  return shopPrice(sorvinPrice * (0.9 + seededNumber(`${urlString} then ${age}`, 5) / 20));
}

function ratings(seed: string, current?: Pick<Product, 'numberOfRatings' | 'wouldBuyAgain'>) {
  const numberOfRatings = current?.numberOfRatings ?? 60 + seededNumber(seed, 1500);
  const numberOfPositiveRatings =
    current?.wouldBuyAgain ??
    Math.round((numberOfRatings * (70 + seededNumber(`${seed} liked`, 27))) / 100);
  return {
    numberOfRatings,
    numberOfPositiveRatings,
    positiveRatingPercentage: Math.round((numberOfPositiveRatings / (numberOfRatings || 1)) * 100),
  };
}
