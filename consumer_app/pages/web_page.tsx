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

const initialState: WebViewState = { isLoading: true, canGoBack: false, canGoForward: false };

const withHashedId = (url: string) => NotificationService.instance().appendHashedId(url);

interface ResolvedLink {
  readonly url: string;
  readonly action: LinkAction;
}

/**
 * Returns the URL to open and the action for it, such as loading the page or adding a product to the basket. Follows
 * the redirects that the app can resolve itself.
 */
function resolveLink(text: string, redirects = 5): ResolvedLink {
  const url = toWebUrl(text);
  if (url === undefined || redirects === 0) return { url: text, action: { type: 'nothing' } };
  const action = linkActionFor({ url });
  return action.type === 'load instead' ? resolveLink(action.url, redirects - 1) : { url, action };
}

/** Shows a web page inside the app. Links on the shop's own pages can add products to the app's basket. */
export function WebPage({ url, title, pageName = 'web', close }: WebPageProps) {
  usePageAnalytics({ pageName, pageUrl: url });
  const [link] = useState(() => resolveLink(withHashedId(url)));
  const [additions] = useState(() => new WebAdditions());
  const view = useRef<WebViewControls>(null);
  const [state, setState] = useState(initialState);
  const currentUrl = state.url ?? link.url;
  const host = hostOf(currentUrl);
  // `title` describes only the page that the app has opened. After the customer has followed a link to another website,
  // show the host of that website instead.
  const isTitled = title !== undefined && host === hostOf(link.url);
  const isExternal = host !== '' && !isTitled && !isOwnUrl(currentUrl);
  const shownTitle = isExternal ? <PageHost host={host} /> : title;
  const hasOpened = useRef(false);

  useEffect(() => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    const { url, action } = link;
    HeapService.instance().track('view_web_page', { properties: () => ({ title, url }) });
    if (action.type === 'load') return;
    // There is no web page to show, so close this page. If the URL adds a product, `add` also opens the basket.
    if (action.type === 'add') additions.add(action.productId, true, undefined);
    close();
  }, [additions, close, link, title]);

  const mayLoad = (next: string, from: string | undefined, isEmbedded?: boolean) => {
    const isPage = canOpenInWebView(next, isEmbedded);
    // A link in a frame can't add products to the app's basket. If it leads to a redirect, the website resolves that.
    if (!isPage || isEmbedded) return isPage;
    HeapService.instance().track('browser_load_url', { properties: () => ({ url: next }) });
    const action = linkActionFor({ url: next, from });
    if (action.type === 'add') {
      const isOpen = () => view.current !== null;
      additions.add(action.productId, action.redirectToCheckout, from, isOpen);
    }
    if (action.type === 'load instead') afterFrame(() => view.current?.load(action.url));
    return action.type === 'load';
  };
  const openInBrowser = async () => {
    if (await urlLauncher.canOpen(currentUrl)) await urlLauncher.open(currentUrl);
  };

  return (
    <View style={styles.page}>
      <CustomAppBar
        {...(shownTitle !== undefined && { title: shownTitle })}
        actionBuilder={() => (
          <WebPageButtons
            state={state}
            url={currentUrl}
            controls={() => view.current}
            onOpenInBrowser={() => void openInBrowser()}
          />
        )}
      />
      {shownTitle === undefined && <HiddenTitle>{webTexts.page}</HiddenTitle>}
      <View style={styles.page}>
        {link.action.type === 'load' && (
          <WebView
            ref={view}
            url={link.url}
            label={title ?? webTexts.page}
            mayLoad={mayLoad}
            isOwn={isOwnUrl}
            addCustomerId={withHashedId}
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
