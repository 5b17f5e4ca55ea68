import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { urlLauncher } from '../platform/url_launcher';
import { WebView } from '../platform/web_view';
import type { WebViewControls, WebViewState } from '../platform/web_view';
import { isOwnUrl } from '../services/auth/environments';
import { AuthService } from '../services/auth_service';
import { HeapService } from '../services/heap_service';
import { canOpenInWebView } from '../services/links/can_open_in_web_view';
import { linkActionFor } from '../services/links/link_action';
import type { LinkAction } from '../services/links/link_action';
import { NotificationService } from '../services/notification_service';
import { webTexts } from '../strings/uk/web_texts';
import { afterFrame } from '../shared/after_frame';
import { toWebUrl } from '../shared/link';
import { hostOf } from '../shared/url';
import type { Closable } from '../shared/navigation/page_route';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { CustomAppBar } from '../widgets/ui_library/page/custom_app_bar';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { HiddenTitle } from '../widgets/ui_library/text/hidden_title';
import { WebAdditions } from '../widgets/web_page/web_additions';
import { PageHost } from '../widgets/web_page/page_host';
import { WebPageButtons } from '../widgets/web_page/web_page_buttons';

interface WebPageProps extends Closable {
  /** The URL of a web page. Without a scheme, the app uses https. */
  url: string;
  title?: string;
  /** The name of this page for analytics. */
  pageName?: string;
}

const atStart: WebViewState = { isLoading: true, canGoBack: false, canGoForward: false };

const signedIn = (url: string) => NotificationService.instance().appendHashedId(url);

interface Opening {
  readonly url: string;
  readonly step: LinkAction;
}

/**
 * Returns the URL to open and the action for it, such as loading the page or adding a product to the basket. Follows
 * the redirects that the app can resolve itself.
 */
function openingOf(text: string, redirects = 5): Opening {
  const url = toWebUrl(text);
  if (url === undefined || redirects === 0) return { url: text, step: { does: 'nothing' } };
  const step = linkActionFor({ url });
  return step.does === 'load instead' ? openingOf(step.url, redirects - 1) : { url, step };
}

/** Shows a web page inside the app. Links on the shop's own pages can add products to the app's basket. */
export function WebPage({ url, title, pageName = 'web', close }: WebPageProps) {
  usePageAnalytics({ pageName, pageUrl: url });
  const [opening] = useState(() => openingOf(signedIn(url)));
  const [additions] = useState(() => new WebAdditions());
  const view = useRef<WebViewControls>(null);
  const [state, setState] = useState(atStart);
  const current = state.url ?? opening.url;
  const host = hostOf(current);
  // `title` describes only the page that the app has opened. Don't show it after the customer has followed a link to
  // another host.
  const isTitled = title !== undefined && host === hostOf(opening.url);
  const isForeign = host !== '' && !isTitled && !isOwnUrl(current);
  const shownTitle = isForeign ? <PageHost host={host} /> : title;
  const hasOpened = useRef(false);

  useEffect(() => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    const { url, step } = opening;
    HeapService.instance().track('view_web_page', { properties: () => ({ title, url }) });
    if (step.does === 'load') return;
    // There is no page to show, so close this one. If the URL adds a product, open the basket instead.
    if (step.does === 'add') additions.add(step.productId, true, undefined);
    close();
  }, [additions, close, opening, title]);

  const mayLoad = (next: string, from: string | undefined, isEmbedded?: boolean) => {
    const isPage = canOpenInWebView(next, isEmbedded);
    // Links in an embedded frame can only load pages. Links on the page itself can also add products or redirect the
    // customer.
    if (!isPage || isEmbedded) return isPage;
    HeapService.instance().track('browser_load_url', { properties: () => ({ url: next }) });
    const step = linkActionFor({ url: next, from });
    if (step.does === 'add') {
      const isOpen = () => view.current !== null;
      additions.add(step.productId, step.redirectToCheckout, from, isOpen);
    }
    if (step.does === 'load instead') afterFrame(() => view.current?.load(step.url));
    return step.does === 'load';
  };
  const openInBrowser = async () => {
    if (await urlLauncher.canOpen(current)) await urlLauncher.open(current);
  };

  return (
    <View style={styles.page}>
      <CustomAppBar
        {...(shownTitle !== undefined && { title: shownTitle })}
        actionBuilder={() => (
          <WebPageButtons
            state={state}
            url={current}
            controls={() => view.current}
            onOpenInBrowser={() => void openInBrowser()}
          />
        )}
      />
      {shownTitle === undefined && <HiddenTitle>{webTexts.page}</HiddenTitle>}
      <View style={styles.page}>
        {opening.step.does === 'load' && (
          <WebView
            ref={view}
            url={opening.url}
            label={title ?? webTexts.page}
            mayLoad={mayLoad}
            isOwn={isOwnUrl}
            signedIn={signedIn}
            onChange={setState}
            failure={<ErrorText onTap={() => view.current?.reload()} />}
            isInspectable={!AuthService.instance().isLiveBuild}
          />
        )}
        {state.isLoading && (
          <View style={styles.loading}>
            <FetchingIndicator />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  loading: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
