/** The back end's codes for the subscriptions that the app requests by name. */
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
