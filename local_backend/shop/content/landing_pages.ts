import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { daysFromNow } from '../records/dates.ts';
import { itemObject, textPage } from './content_page.ts';

interface LandingPage {
  banner?: string;
  heading?: string;
  subHeading?: string;
  /** The `urlString` of each item on offer. */
  items: readonly string[];
}

/** The landing pages of the current promotions, by the last part of their URL. */
export const landingPages: Readonly<Record<string, LandingPage>> = {
  'autumn-reds': {
    banner: 'autumn-reds.jpg',
    heading: 'Reds for the first cold evening',
    subHeading:
      'Four bottles with enough warmth to leave the heating off, and a dozen for those who live on a hill.',
    items: [
      'case-reds',
      'marisol-vega-garnacha-2023',
      'corrigal-and-daughter-shiraz-2022',
      'wine-sold-out',
      'wine-one-left',
      'case-free-and-special-delivery',
    ],
  },
  'meet-the-makers': {
    banner: 'meet-the-makers.jpg',
    heading: 'Meet the makers',
    subHeading:
      'Twelve winemakers, one hall, no speeches. They pour on the first Saturday of the month in Bath, and members come in for free.',
    items: [],
  },
  'weeknight-whites': {
    heading:
      'Weeknight whites under £10, from people who open one themselves when the children are asleep',
    items: ['case-whites', 'wine-liked'],
  },
};

/** Returns `undefined` if there is no such promotion. */
export function promotionAt(name: string, customer: CustomerState, catalogue: Catalogue) {
  const page = Object.hasOwn(landingPages, name) ? landingPages[name] : undefined;
  if (!page) return undefined;
  const { items, ...pageTexts } = page;
  return {
    promotion: {
      id: 7000 + Object.keys(landingPages).indexOf(name),
      friendlyName: name,
      startDate: daysFromNow(-10),
      endDate: daysFromNow(20),
      redirectApp: false,
    },
    promotionAssortmentObjects: [
      ...textPage(pageTexts).objects,
      ...items
        .flatMap((url) => catalogue.byUrl(url) ?? [])
        .map((item) => itemObject(item, customer)),
    ],
  };
}
