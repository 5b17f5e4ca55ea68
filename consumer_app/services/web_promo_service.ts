import type { Caller } from '../blocs/bloc_event_state_base';
import { WebPromoData } from '../model/promos/web_promo_data';
import { AuthService } from './auth_service';
import { textsOf } from './content_texts';
import { HeapService } from './heap_service';
import { reportFailure } from './http/result';
import { HttpService } from './http_service';
import { RuleService } from './rule_service';
import type { ContentOptions } from './rule_service';

const defaultPage = 'producer-landing/promo/top.html';
const listPage = 'app-web-promos-v2.html';

/** Loads promotions, which the shop's editors design. */
export class WebPromoService {
  private static readonly shared = new WebPromoService();

  static instance(): WebPromoService {
    return this.shared;
  }

  /** Loads a promotion. Returns `undefined` if it is hidden, needs a newer version of the app, or fails to load. */
  async fetchWebPromo(
    caller: Caller,
    contentPath = defaultPage,
    options: ContentOptions = {},
  ): Promise<WebPromoData | undefined> {
    const content = await RuleService.instance().fetchContentResponse(contentPath, caller, options);
    if (!content?.objects?.length) return undefined;
    try {
      const promo = new WebPromoData();
      for (const [name, text] of textsOf(content)) promo.setText(name, text);
      return (await isAvailable(promo)) ? promo : undefined;
    } catch (error) {
      reportUnreadable(error, caller, options);
      return undefined;
    }
  }

  /**
   * Returns the promotions of the home tab in the editors' order. All are requested at once. Each promise resolves when
   * its own promotion has loaded.
   */
  async fetchWebPromoList(
    caller: Caller,
    options: ContentOptions = {},
  ): Promise<Promise<WebPromoData | undefined>[] | undefined> {
    const content = await RuleService.instance().fetchContentResponse(listPage, caller, options);
    try {
      return (
        content && [...textsOf(content)].map(([, path]) => this.fetchListed(path, caller, options))
      );
    } catch (error) {
      reportUnreadable(error, caller, options);
      return undefined;
    }
  }

  private async fetchListed(
    path: string,
    caller: Caller,
    options: ContentOptions,
  ): Promise<WebPromoData | undefined> {
    const promo = await this.fetchWebPromo(caller, path, options);
    if (!promo) return undefined;
    HeapService.instance().track('showing_promo', {
      properties: () => ({
        promo_path: path,
        type: 'web',
        content_url: promo.contentUrl,
        title: promo.formattedTitle,
        action_text: promo.formattedActionText,
        is_action_url: promo.isActionURL,
        tag_text: promo.formattedTagText,
        content_rule_path: listPage,
      }),
    });
    return promo;
  }
}

function reportUnreadable(error: unknown, caller: Caller, options: ContentOptions = {}): void {
  const report = HttpService.instance().reports.logFailure(error as Error, undefined, caller);
  reportFailure({ status: 'lost', report }, options);
}

async function isAvailable({ minVersion, promoVisible = true }: WebPromoData): Promise<boolean> {
  if (!promoVisible || !minVersion) return promoVisible;
  const version = await AuthService.instance().getCurrentVersion();
  return !AuthService.currentVersionIsOld(minVersion, version);
}
