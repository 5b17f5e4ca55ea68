import type { Caller } from '../blocs/bloc_event_state_base';
import { BasketMessage } from '../model/basket/basket_message';
import type { Cart } from '../model/checkout/cart';
import type { ContentResponse } from '../model/content/content_response';
import type { ContentResponseList } from '../model/content/content_response_list';
import { AssortmentType } from '../model/product/assortment_type';
import { reportError } from '../shared/error_reporter';
import { fillKnown } from '../shared/fill';
import { AssortmentService } from './assortment_service';
import { textsOf } from './content_texts';
import { FormatService } from './format_service';
import { silent } from './http/back_end_call';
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
  /** The shelf's name in analytics. */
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

/** Loads the basket's messages and offers from content pages, which the shop's editors write. */
export class BasketContentService {
  private static readonly shared = new BasketContentService();

  static instance(): BasketContentService {
    return this.shared;
  }

  /** Returns `undefined` if the content pages fail to load. */
  async fetchMessage(cart: Cart, caller: Caller): Promise<BasketMessage | undefined> {
    const message = new BasketMessage();
    const paths = [
      rulePath,
      `${deliveryPath}-later-delivery-msg-blank.html`,
      `${deliveryPath}-free-bottle-msg-blank.html`,
    ];
    const list = await RuleService.instance().fetchContentResponseList(paths, caller, silent);
    if (!list) return undefined;
    try {
      applyContent(message, list, cart);
    } catch (error) {
      reportError(error);
    }
    return message;
  }

  /**
   * Returns the shelf of products that the editors have chosen for the basket, or `noUpsellShelf` if the app doesn't
   * know this shelf. Returns `undefined` if they have chosen none, or the request fails.
   */
  async fetchUpsellShelf(caller: Caller): Promise<UpsellShelf | undefined> {
    const rulesPath = 'mobile-app-basket-upsell-shelf-rules.html';
    const content = await RuleService.instance().fetchContentResponse(rulesPath, caller, silent);
    const choice = content?.objects?.find((contentObject) => contentObject !== undefined);
    return choice && (upsellShelves.get(choice.contentPath) ?? noUpsellShelf);
  }
}

function applyContent(message: BasketMessage, list: ContentResponseList, cart: Cart): void {
  const assortmentService = AssortmentService.instance();
  const rule = assortmentService.findContentResponse(rulePath, list, false);
  if (rule) applyRule(message, rule);
  for (const { name, templateName } of banners) {
    const banner = assortmentService.findContentResponse(templateName, list, true);
    const text = banner && bannerText(banner, name);
    const filledText = text && replaceTemplates(text, cart);
    if (filledText?.trim()) message.topMessages.push(filledText);
  }
}

function applyRule(message: BasketMessage, content: ContentResponse): void {
  for (const [name, text] of textsOf(content)) {
    if (name.includes('topMessage')) message.topMessages.push(text);
    else if (name === 'message') message.message = text;
    else if (name === 'disableCheckout') message.disableCheckout = text === 'true';
  }
}

/** Returns the editors' text for the app, or else their text for the website. */
const bannerText = (content: ContentResponse, name: string) =>
  RuleService.instance().getStringAssortmentObjectFromContentResponse(content, name, `${name}App`);

/**
 * Replaces the placeholders in `text` with the basket's delivery dates and times. Returns `undefined` if the basket
 * lacks one that the text needs.
 */
function replaceTemplates(text: string, cart: Cart): string | undefined {
  const { longDate, time } = FormatService.instance();
  const specialDelivery = cart.specialDeliveryDeadline;
  const bespokeDate = cart.deliveryDeadline?.deliveryDate;
  return fillKnown(text, {
    specialDeliveryCutoff: specialDelivery?.cutOffTime && time.format(specialDelivery.cutOffTime),
    bespokeDeliveryDate: bespokeDate && longDate.format(bespokeDate),
    specialDeliveryDate:
      specialDelivery?.deliveryDate && longDate.format(specialDelivery.deliveryDate),
    specialDeliveryDay: specialDelivery?.deliveryDay,
  });
}
