import { AppRegion } from '../../app_config';

/** The assortments in the app: lists of products that the shop's editors maintain. */
export enum AssortmentType {
  Beer = 'AssortmentType.Beer',
  /** Wines that can be reserved. The back end calls reservations Stelvo, or SVO. */
  SVO = 'AssortmentType.SVO',
  SVOCases = 'AssortmentType.SVOCases',
  EmptyBasket = 'AssortmentType.EmptyBasket',
  BrandNew = 'AssortmentType.BrandNew',
  BestOffers = 'AssortmentType.BestOffers',
  BestSellers = 'AssortmentType.BestSellers',
  LastChance = 'AssortmentType.LastChance',
  MoreFromTavir = 'AssortmentType.MoreFromTavir',
  SweetSpot = 'AssortmentType.SweetSpot',
  /** Not an assortment: with this value, the basket's shelf shows the wines that are recommended to the customer. */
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

/** Returns the back end's name of the assortment. */
export const nameOfAssortment = (type: AssortmentType, region: AppRegion): string =>
  type === AssortmentType.SVO ? stelvoAssortments[region] : names[type];
