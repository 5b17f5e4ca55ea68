import { CheckoutUpsell } from '../model/checkout/checkout_upsell';
import type { ContentResponse } from '../model/content/content_response';
import { AssortmentService } from '../services/assortment_service';
import { HeapService } from '../services/heap_service';
import { silent } from '../services/http/back_end_call';
import { RuleService } from '../services/rule_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { CheckoutUpsellEventFetch } from './events/bloc_checkout_upsell_event';
import { definedItems } from '../shared/defined_items';

const contentPath = 'cart/checkout/upsell-content.html';

/** Matches the text of an offer to double the basket. The app hides this offer, which only the website supports. */
const onlyOnWebsite = /double me up/i;

/**
 * Loads the extra product that the checkout offers, if there is one. A failure shows no error, so as not to disturb the
 * payment.
 */
export class CheckoutUpsellBloc extends BlocEventStateBase<
  CheckoutUpsellEventFetch,
  FieldsChanged
> {
  upsell: CheckoutUpsell | undefined;

  protected async *eventHandler(event: CheckoutUpsellEventFetch): AsyncGenerator<FieldsChanged> {
    const caller = { event, bloc: this };
    const content = await RuleService.instance().fetchContentResponse(contentPath, caller, silent);
    if (content) this.upsell = readUpsell(content);
    if (this.upsell) {
      const properties = upsellProperties(this.upsell);
      HeapService.instance().track('display_upsell_banner', { properties: () => properties });
    }
    yield new FieldsChanged();
  }
}

export const upsellProperties = (upsell: CheckoutUpsell) => ({
  upsell: upsell.product.name,
  upsell_url: upsell.product.urlString,
  upsell_id: upsell.product.id?.toString(),
  upsell_price: upsell.product.formattedCustomerPrice,
  headline: upsell.formattedHeadlineText,
  saving: upsell.formattedSavingText,
  sub_text: upsell.formattedSubText,
});

/** Returns `undefined` if there is no offer, if it is only for the website, or if the product is sold out. */
function readUpsell({ objects }: ContentResponse): CheckoutUpsell | undefined {
  const contentObjects = definedItems(objects);
  for (const each of contentObjects) AssortmentService.instance().typifyAssortmentObject(each);
  const objectNamed = (name: string) => contentObjects.findLast((each) => each.name === name);
  const { caseObject, productObject } = objectNamed('upsellProduct') ?? {};
  const product = productObject ?? caseObject;
  const isForApp = (objectNamed('isApp')?.stringObject ?? 'true') === 'true';
  if (!isForApp || !product?.isInStock || product.id === undefined) return undefined;
  const upsell = new CheckoutUpsell(product);
  upsell.headlineText = objectNamed('headlineText')?.stringObject;
  upsell.savingText = objectNamed('savingText')?.stringObject;
  upsell.subText = objectNamed('subText')?.stringObject;
  return onlyOnWebsite.test(upsell.formattedSubText) ? undefined : upsell;
}
