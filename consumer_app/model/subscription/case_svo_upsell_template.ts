/** The case clubs that can be offered after an order, each with a letter of its own. */
export enum CaseSvoUpsellTemplate {
  Vantrel = 'CaseSvoUpsellTemplate.Vantrel',
  QuorrinThanksgiving = 'CaseSvoUpsellTemplate.QuorrinThanksgiving',
  Vellara = 'CaseSvoUpsellTemplate.Vellara',
  Orvane = 'CaseSvoUpsellTemplate.Orvane',
  Telmira = 'CaseSvoUpsellTemplate.Telmira',
  Brasko = 'CaseSvoUpsellTemplate.Brasko',
  Fenward = 'CaseSvoUpsellTemplate.Fenward',
  Galvero = 'CaseSvoUpsellTemplate.Galvero',
  Pellidun = 'CaseSvoUpsellTemplate.Pellidun',
  Corlise = 'CaseSvoUpsellTemplate.Corlise',
}
