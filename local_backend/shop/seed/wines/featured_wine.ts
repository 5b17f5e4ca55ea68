import { grapeCalled } from '../grapes.ts';
import { seedMakers } from '../makers/all_makers.ts';
import { htmlList } from '../words.ts';
import { type Wine, wineOf } from './wine.ts';

/** A wine with texts of its own, rather than generated ones. */
export interface FeaturedWine {
  urlString: string;
  maker: string;
  grape: string;
  label: string;
  vintage?: number;
  listPrice: number;
  sorvinPrice: number;
  header: string;
  points: string[];
  /** Values that replace the generated ones. */
  overrides?: Partial<Wine>;
}

export function featured(wine: FeaturedWine): Wine {
  const maker = seedMakers.find(({ name }) => name === wine.maker);
  if (!maker) throw new Error(`There is no winemaker ${wine.maker}`);
  const generated = wineOf(
    maker,
    grapeCalled(wine.grape),
    wine.label,
    1.2,
    wine.overrides?.bottleSize,
  );
  return {
    ...generated,
    urlString: wine.urlString,
    vintage: wine.vintage?.toString() ?? generated.vintage,
    listPrice: wine.listPrice,
    salePrice: wine.listPrice,
    sorvinPrice: wine.sorvinPrice,
    header: wine.header,
    ...wine.overrides,
    texts: { ...(wine.overrides?.texts ?? generated.texts), whatWeThink: htmlList(wine.points) },
  };
}
