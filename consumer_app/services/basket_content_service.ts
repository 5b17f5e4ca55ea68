import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import { BasketMessage } from '../model/basket/basket_message';
import type { Cart } from '../model/checkout/cart';
import { ContentResponse } from '../model/content/content_response';
import { ContentResponseList } from '../model/content/content_response_list';
import { AssortmentType } from '../model/product/assortment_type';
import type { JsonObject } from '../shared/json_model';
import { fill } from '../strings_config';
import { AssortmentService } from './assortment_service';
import { FormatService } from './format_service';
import { readReply } from './http/read_reply';
import { RuleService } from './rule_service';
import { strings } from './string_service';

const { moreFromTavirShelf, recommendedShelf } = strings.basket;

const rulePath = 'mobile-app-basket-message-rule.html';
const deliveryPath = 'cart/promo/special-delivery/special-delivery';

const banners = [
  { templateName: `${deliveryPath}-msg.html`, name: 'deliveryDateBanner' },
  { templateName: `${deliveryPath}-later-delivery-msg.html`, name: 'laterDeliveryBasketBanner' },
  { templateName: `${deliveryPath}-free-bottle-msg.html`, name: 'freeBottleBasketBanner' },
];

interface UpsellShelf {
  readonly title?: string;
  /** The name of the choice in analytics. */
  readonly type: string;
  readonly assortmentType?: AssortmentType;
}

export const noUpsellShelf: UpsellShelf = { type: 'control' };

const upsellShelves = new Map<string | undefined, UpsellShelf>([
  [
    'recommendations',
    {
      title: recommendedShelf,
      type: 'recommended_wines',
      assortmentType: AssortmentType.Recommendations,
    },
  ],
  [
    'moreFromTavir',
    {
      title: moreFromTavirShelf,
      type: 'more_from_tavir',
      assortmentType: AssortmentType.MoreFromTavir,
    },
  ],
  [
    'bestOffers',
    { title: recommendedShelf, type: 'best_sellers', assortmentType: AssortmentType.BestSellers },
  ],
]);

/** Gathers what the retailer's content pages say about a basket. */
export class BasketContentService {
  private static readonly shared = new BasketContentService();

  static instance(): BasketContentService {
    return this.shared;
  }

  /** Never fails: without its content a message is only shorter. */
  async fetchMessage(cart: Cart, event: BlocEvent, bloc: EventReceiver): Promise<BasketMessage> {
    const message = new BasketMessage();
    const paths = [
      rulePath,
      `${deliveryPath}-later-delivery-msg-blank.html`,
      `${deliveryPath}-free-bottle-msg-blank.html`,
    ];
    const reply = await RuleService.instance().fetchAssortmentContentList(paths, event, bloc);
    if (!reply) return message;
    const read = (json: JsonObject) => {
      const list = ContentResponseList.fromJson(json.responseData);
      const find = (name: string, isTemplate: boolean) =>
        AssortmentService.instance().findContentResponse(name, list, json, isTemplate);
      const rule = find(rulePath, false);
      if (rule) applyRule(message, ...rule);
      for (const { name, templateName } of banners) {
        const banner = find(templateName, true);
        const text = banner && bannerText(...banner, name);
        const filled = text && replaceTemplates(text, cart);
        if (filled?.trim()) message.topMessages.push(filled);
      }
    };
    // The basket itself is there, so nobody is told.
    readReply(reply, read, event, bloc, { emitErrorEvent: false });
    return message;
  }

  /** Nothing when the retailer's choice is not known. */
  async fetchUpsellShelf(event: BlocEvent, bloc: EventReceiver): Promise<UpsellShelf | undefined> {
    const path = 'mobile-app-basket-upsell-shelf-rules.html';
    const reply = await RuleService.instance().fetchAssortmentContentResponse(path, event, bloc);
    const content =
      reply && readReply(reply, (json) => ContentResponse.fromJson(json.responseData), event, bloc);
    const choice = content?.objects?.find((contentObject) => contentObject !== undefined);
    return choice && (upsellShelves.get(choice.contentPath) ?? noUpsellShelf);
  }
}

function applyRule(message: BasketMessage, content: ContentResponse, json: JsonObject): void {
  const entries = json.objects as ({ object?: unknown } | null)[];
  for (const [index, contentObject] of (content.objects ?? []).entries()) {
    if (!contentObject) continue;
    AssortmentService.instance().typifyAssortmentObject(contentObject, entries[index]?.object);
    const { name, stringObject } = contentObject;
    if (name?.includes('topMessage')) {
      if (stringObject !== undefined) message.topMessages.push(stringObject);
    } else if (name === 'message') message.message = stringObject;
    else if (name === 'disableCheckout') message.disableCheckout = stringObject === 'true';
  }
}

/** The editors may write a text of its own for the app. */
const bannerText = (content: ContentResponse, json: JsonObject, name: string) =>
  RuleService.instance().getStringAssortmentObjectFromContentResponse(
    content,
    json,
    name,
    `${name}App`,
  );

function replaceTemplates(text: string, cart: Cart): string {
  const { longDate, time } = FormatService.instance();
  const special = cart.specialDeliveryDeadline;
  const bespokeDate = cart.deliveryDeadline?.deliveryDate;
  return fill(text, {
    ...(special?.cutOffTime && { specialDeliveryCutoff: time.format(special.cutOffTime) }),
    ...(bespokeDate && { bespokeDeliveryDate: longDate.format(bespokeDate) }),
    ...(special?.deliveryDate && { specialDeliveryDate: longDate.format(special.deliveryDate) }),
    ...(special?.deliveryDay !== undefined && { specialDeliveryDay: special.deliveryDay }),
  });
}
