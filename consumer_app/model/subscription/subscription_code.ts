/** The codes by which the app requests certain subscriptions from the back end. */
export enum SubscriptionCode {
  Vantrel = 'VANTREL',
  Vellara = 'VELLARA',
  Orvane = 'ORVANE',
  Telmira = 'TELMIRA',
  Brasko = 'BRASKO',
  Stelvo = 'STELVO',
  Corlise = 'CORLISE',
  Fenward = 'FENWARD',
  Galvero = 'GALVERO',
  Pellidun = 'PELLIDUN',
  WineCellaro = 'WINE_CELLARO',
}
