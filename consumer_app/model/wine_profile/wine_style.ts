export enum WineStyle {
  Sparkling = 'WineStyle.Sparkling',
  Rose = 'WineStyle.Rose',
  FruityRed = 'WineStyle.FruityRed',
  SmoothRed = 'WineStyle.SmoothRed',
  BigRed = 'WineStyle.BigRed',
  CrispWhite = 'WineStyle.CrispWhite',
  FruityWhite = 'WineStyle.FruityWhite',
  RichWhite = 'WineStyle.RichWhite',
  SweetWhite = 'WineStyle.SweetWhite',
  DessertFortified = 'WineStyle.DessertFortified',
  NonWine = 'WineStyle.NonWine',
}

/**
 * A group of wines or cases, such as all red wines. Sets the filter and the colour of a tile in the search tab, and the
 * colours of some quiz questions.
 */
export enum WineStyleType {
  All = 'WineStyleType.All',
  AllReds = 'WineStyleType.AllReds',
  AllRoses = 'WineStyleType.AllRoses',
  AllWhitesImage = 'WineStyleType.AllWhitesImage',
  AllWhitesText = 'WineStyleType.AllWhitesText',
  MixedCases = 'WineStyleType.MixedCases',
  RedCases = 'WineStyleType.RedCases',
  WhiteCases = 'WineStyleType.WhiteCases',
}
