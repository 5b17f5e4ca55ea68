import { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';

/** Returns the case club that each content page offers. The keys are the pages' paths or template names. */
export const caseClubs = (regionName: string): ReadonlyMap<string, CaseSvoUpsellTemplate> =>
  new Map([
    ['content/confirmation/subscriptions/vantrel/app.html', CaseSvoUpsellTemplate.Vantrel],
    [
      `order-confirmation/subscription/quorrin/${regionName}/blank.html`,
      CaseSvoUpsellTemplate.QuorrinThanksgiving,
    ],
    ['content/confirmation/vellara/velk-sorvin-repeat.html', CaseSvoUpsellTemplate.Vellara],
    ['content/confirmation/subscriptions/quillane/app.html', CaseSvoUpsellTemplate.Orvane],
    ['content/confirmation/subscriptions/telmira/app.html', CaseSvoUpsellTemplate.Telmira],
    ['content/confirmation/subscriptions/brasko/app.html', CaseSvoUpsellTemplate.Brasko],
    ['content/order-confirmation/subscriptions/corlise/app.html', CaseSvoUpsellTemplate.Corlise],
    ['content/confirmation/subscriptions/fenward/app.html', CaseSvoUpsellTemplate.Fenward],
    ['content/order-confirmation/subscriptions/galveros/app.html', CaseSvoUpsellTemplate.Galvero],
    ['content/order-confirmation/subscriptions/pellidun/app.html', CaseSvoUpsellTemplate.Pellidun],
  ]);
