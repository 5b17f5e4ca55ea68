/** The subscriptions that the app asks for by name, as the back end calls them. */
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
