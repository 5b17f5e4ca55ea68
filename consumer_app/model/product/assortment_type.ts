import { AppRegion } from '../../app_config';

/** The product assortments that the content editors keep for the app. */
export enum AssortmentType {
  Beer = 'AssortmentType.Beer',
  SVO = 'AssortmentType.SVO',
  SVOCases = 'AssortmentType.SVOCases',
  EmptyBasket = 'AssortmentType.EmptyBasket',
  BrandNew = 'AssortmentType.BrandNew',
  BestOffers = 'AssortmentType.BestOffers',
  BestSellers = 'AssortmentType.BestSellers',
  LastChance = 'AssortmentType.LastChance',
  MoreFromTavir = 'AssortmentType.MoreFromTavir',
  SweetSpot = 'AssortmentType.SweetSpot',
  /** No assortment: marks the place of the customer's recommendations among the shelves. */
  Recommendations = 'AssortmentType.Recommendations',
}

const stelvoAssortments: Record<AppRegion, string> = {
  [AppRegion.uk]: 'Stelvo',
  [AppRegion.usa]: 'Stelvo 2019',
  [AppRegion.aus]: 'Stelvo Wines',
};

const names: Record<Exclude<AssortmentType, AssortmentType.SVO>, string> = {
  [AssortmentType.Beer]: 'beer_merch',
  [AssortmentType.SVOCases]: 'Stelvo Cases',
  [AssortmentType.EmptyBasket]: 'emptyBasket',
  [AssortmentType.BrandNew]: 'frontPageBrandNew',
  [AssortmentType.BestOffers]: 'frontPageBestOffers - LoggedIn',
  [AssortmentType.BestSellers]: 'frontPageBestSellers',
  [AssortmentType.LastChance]: 'frontPageLastChance',
  [AssortmentType.MoreFromTavir]: 'frontPageMoreTavir',
  [AssortmentType.SweetSpot]: 'frontPageSweetSpot',
  [AssortmentType.Recommendations]: '',
};

/** The name by which the back end knows the assortment. */
export const nameOfAssortment = (type: AssortmentType, region: AppRegion): string =>
  type === AssortmentType.SVO ? stelvoAssortments[region] : names[type];
