import { DeviceType, deviceTypeOf } from '../../shared/device_type';
import type { ScreenSize } from '../../shared/device_type';
import { shopHtmlToText } from '../html_text';
import {
  legacyAttributeNames,
  coloursKeptIfInvalid,
  makeAttributes,
  promoFields,
} from './promo_keys';
import type { PromoAttributeName, PromoAttributes } from './promo_keys';
import type { BoxFit, PromoReader } from './promo_values';

type Fields = typeof promoFields;
type FieldValues = { -readonly [Name in keyof Fields]?: ReturnType<Fields[Name]> };

const hasName = <T extends object>(table: T, name: string): name is string & keyof T =>
  Object.hasOwn(table, name);

const FieldHolder = class {} as new () => FieldValues;

/** A promotion as the shop's editors have designed it: its texts, its look and the page that it opens. */
export class WebPromoData extends FieldHolder {
  private readonly attributes = makeAttributes();

  /** Parses one setting, which the shop's editors have entered as text, and stores its value. */
  setText(name: string, text: string): void {
    const [attributeName = '', device = '', ...others] = name.split('_');
    if (hasName(this.attributes, attributeName)) {
      const isForAll = device === '' || others.length > 0;
      this.attributes[attributeName].setAttribute(isForAll ? 'phone' : device, text);
    }
    if (hasName(legacyAttributeNames, name)) {
      const [attribute, legacyDevice, read] = legacyAttributeNames[name]!;
      if (read(text) !== undefined) this.attributes[attribute].setAttribute(legacyDevice, text);
    } else if (hasName(promoFields, name)) {
      const read: PromoReader<unknown> = promoFields[name];
      const value = read(text);
      const keepsPreviousColour = value === undefined && coloursKeptIfInvalid.includes(name);
      if (!keepsPreviousColour) Object.assign(this, { [name]: value });
    }
  }

  getAttribute<Name extends PromoAttributeName>(name: Name, screen: ScreenSize) {
    return this.attributes[name].getAttribute(screen) as ReturnType<
      PromoAttributes[Name]['getAttribute']
    >;
  }

  /** The height of the promotion, as a share of the screen's height. */
  heightRatio(screen: ScreenSize): number | undefined {
    const { phoneHeightRatio, tabletLandscapeHeightRatio, tabletPortraitHeightRatio } = this;
    return byDevice(
      screen,
      phoneHeightRatio,
      tabletPortraitHeightRatio,
      tabletLandscapeHeightRatio,
    );
  }

  get formattedTitle(): string | undefined {
    return optionalHtmlToText(this.title);
  }

  get formattedTagText(): string | undefined {
    return optionalHtmlToText(this.tagText);
  }

  get formattedActionText(): string | undefined {
    return optionalHtmlToText(this.actionText);
  }

  /** True if `contentUrl` is a URL. If false, it is the name of one of the app's tabs. */
  get asURL(): boolean {
    return isOn(this.isActionURL);
  }

  get shouldShowGradient(): boolean {
    return isOn(this.showGradient);
  }

  get shouldShowDescriptionGradient(): boolean {
    return isOn(this.showDescriptionGradient);
  }

  boxFit(screen: ScreenSize): BoxFit {
    const { phoneBoxFit, tabletLandscapeBoxFit, tabletPortraitBoxFit } = this;
    const chosen = byDevice(screen, phoneBoxFit, tabletPortraitBoxFit, tabletLandscapeBoxFit);
    return chosen ?? 'cover';
  }

  primaryTextWidth(screen: ScreenSize): number | undefined {
    return isPhone(screen) ? this.primaryTextPhoneWidth : this.primaryTextTabletWidth;
  }

  primaryTextFontSize(screen: ScreenSize): number | undefined {
    return isPhone(screen) ? this.primaryTextPhoneFontSize : this.primaryTextTabletFontSize;
  }

  containerHeight(screen: ScreenSize): number | undefined {
    return isPhone(screen) ? this.phoneContainerHeight : this.tabletContainerHeight;
  }
}

export class WebPromoDataList {
  constructor(
    /** The promotions, in the order in which the editors list them. */
    readonly promos: readonly WebPromoData[],
  ) {}

  /** The height of the tallest promotion, as a share of the screen's height. */
  heightRatio(screen: ScreenSize): number | undefined {
    const ratios = this.promos.flatMap((promo) => promo.heightRatio(screen) ?? []);
    return ratios.length > 0 ? Math.max(...ratios) : undefined;
  }
}

const isPhone = (screen: ScreenSize) => deviceTypeOf(screen) === DeviceType.phone;

/** Returns the value for this type of device. Unlike `WebPromoAttribute`, never returns the value for another type. */
function byDevice<T>(screen: ScreenSize, phone: T, tabletPortrait: T, tabletLandscape: T): T {
  if (isPhone(screen)) return phone;
  return screen.width > screen.height ? tabletLandscape : tabletPortrait;
}

/** True if an editor has turned the setting on. Also accepts "True" and "TRUE", unlike the parser `isTrue`. */
const isOn = (flag: string | undefined) => flag?.toLowerCase() === 'true';

const optionalHtmlToText = (text: string | undefined) =>
  text === undefined ? undefined : shopHtmlToText(text);
