import { AppRegion } from '../../app_config';
import type { CategoryPicture } from '../../images/search_pictures';
import type { Category } from '../../model/search/category';
import { SearchType } from '../../model/search/search_type';
import { WineStyle, WineStyleType } from '../../model/wine_profile/wine_style';
import { searchTexts } from '../../strings/uk/search_texts';

const { tiles } = searchTexts;

const allCases = (region: AppRegion): Category => ({
  image: region === AppRegion.usa ? 'usa/All_Cases' : 'All_Cases',
  title: tiles.allCases,
  wineStyleType: WineStyleType.All,
  searchType: SearchType.Case,
});

const ofType = (
  image: CategoryPicture,
  title: string,
  wineStyleType: WineStyleType,
  searchType = SearchType.Wine,
): Category => ({ image, title, wineStyleType, searchType });

const ofStyle = (image: CategoryPicture, title: string, wineStyle: WineStyle): Category => ({
  image,
  title,
  wineStyle,
  searchType: SearchType.Wine,
});

export const browseCategories = (region: AppRegion): Category[] => [
  ofType('All_Wines', tiles.allWines, WineStyleType.All),
  ofType('Red', tiles.allReds, WineStyleType.AllReds),
  ofType('White', tiles.allWhites, WineStyleType.AllWhitesImage),
  allCases(region),
];

export const styleCategories: readonly Category[] = [
  ofStyle('Smooth_Red', tiles.smoothReds, WineStyle.SmoothRed),
  ofStyle('Crisp_White', tiles.crispWhites, WineStyle.CrispWhite),
  ofStyle('Fruity_Red', tiles.fruityReds, WineStyle.FruityRed),
  ofStyle('Sweet_White', tiles.sweetWhites, WineStyle.SweetWhite),
  ofStyle('Big_Red', tiles.bigReds, WineStyle.BigRed),
  ofStyle('Fruity_White', tiles.fruityWhites, WineStyle.FruityWhite),
  ofStyle('Style_Rose', tiles.roses, WineStyle.Rose),
  ofStyle('Rich_White', tiles.richWhites, WineStyle.RichWhite),
  ofStyle('Dessert', tiles.dessert, WineStyle.DessertFortified),
  ofStyle('Sparkling', tiles.sparkling, WineStyle.Sparkling),
];

export const caseCategories = (region: AppRegion): Category[] => [
  allCases(region),
  ofType('Red', tiles.redCases, WineStyleType.RedCases, SearchType.Case),
  ofType('White', tiles.whiteCases, WineStyleType.WhiteCases, SearchType.Case),
  ofType('Type_Mixed', tiles.mixedCases, WineStyleType.MixedCases, SearchType.Case),
];
