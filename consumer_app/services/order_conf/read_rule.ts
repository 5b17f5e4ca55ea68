import type { AssortmentObject } from '../../model/content/assortment_object';
import type { ContentResponse } from '../../model/content/content_response';
import { Product } from '../../model/product/product';
import type { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';
import { SubscriptionProduct } from '../../model/subscription/subscription_product';
import { list, object, optional } from '../../shared/json_model';
import { definedItems } from '../../shared/defined_items';
import { AssortmentService } from '../assortment_service';
import { RegionService } from '../region_service';
import { caseClubs } from './case_clubs';
import { OrderConfRuleType, noRule } from './order_conf_rule';
import type { OrderConfRule } from './order_conf_rule';

/** The result for a content page that redirects to another page. */
interface Redirect {
  readonly redirectPath: string;
}

/** Returns the offer of a content page, or the page to which it redirects. Throws if the content can't be parsed. */
export function readRule(content: ContentResponse): OrderConfRule | Redirect {
  const { contentPath = '', data, objects, templateName = '' } = content;
  if (!objects) return noRule;
  const [offer] = list(object)(optional(object, data)?.subscriptions ?? []);
  if (offer) {
    return {
      type: OrderConfRuleType.SvoUpsell,
      product: optional((json) => Product.fromJson(json), offer.product),
      subscription: optional((json) => SubscriptionProduct.fromJson(json), offer.subscription),
    };
  }
  const definedObjects = definedItems(objects);
  const clubs = caseClubs(RegionService.instance().regionString);
  const club = clubs.get(contentPath) ?? clubs.get(templateName);
  return club ? caseClubRule(club, definedObjects) : otherRule(definedObjects);
}

function caseClubRule(
  upsellTemplate: CaseSvoUpsellTemplate,
  objects: readonly AssortmentObject[],
): OrderConfRule {
  for (const each of objects) AssortmentService.instance().typifyAssortmentObject(each);
  const textNamed = (name: string) => {
    const found = objects.findLast((each) => each.name === name);
    return found && textOf(found);
  };
  const productIdentifier = wholeNumber(textNamed('productIdentifier'));
  if (productIdentifier === undefined) return noRule;
  return {
    type: OrderConfRuleType.CaseSvoUpsell,
    upsellProduct: {
      upsellTemplate,
      productIdentifier,
      productName: textNamed('productName'),
      subscriptionId: wholeNumber(textNamed('subscriptionId')),
    },
  };
}

/**
 * Returns the page's first offer or redirect. If it has neither, offers a choice of any monthly payments on the page.
 */
function otherRule(objects: readonly AssortmentObject[]): OrderConfRule | Redirect {
  const amounts = new Map<number, number>();
  for (const each of objects) {
    AssortmentService.instance().typifyAssortmentObject(each);
    const { name = '' } = each;
    if (name === 'redirectPath') return { redirectPath: textOf(each) };
    if (name === 'commsPrefOptIn') return { type: OrderConfRuleType.CommsPrefOptIn };
    if (name === 'upsellSubscriptionCode' && textOf(each) === 'WINE_CELLARO') {
      return { type: OrderConfRuleType.WineCellaroUpsell };
    }
    const position = wholeNumber(/^paymentAmount.*(\d)$/.exec(name)?.[1]);
    const amount = position === undefined ? NaN : Number(textOf(each).trim() || NaN);
    if (position !== undefined && Number.isFinite(amount)) amounts.set(position, amount);
  }
  if (amounts.size === 0) return noRule;
  return {
    type: OrderConfRuleType.IncreaseSorvinPaymentAmount,
    amounts: [...amounts.keys()].flatMap((_, position) => amounts.get(position) ?? []),
  };
}

function textOf({ name, stringObject }: AssortmentObject): string {
  if (stringObject === undefined) throw new Error(`The content object ${name} has no text`);
  return stringObject;
}

const wholeNumber = (text: string | undefined): number | undefined =>
  text !== undefined && /^\s*[+-]?\d+\s*$/.test(text) ? Number(text) : undefined;
