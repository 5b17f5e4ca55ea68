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

/** The wines or cases that a tile in the search tab searches for, such as all red wines. */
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
