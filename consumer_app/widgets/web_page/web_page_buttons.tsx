import { View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { WebViewControls, WebViewState } from '../../platform/web_view';
import { webTexts } from '../../strings/uk/web_texts';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';

const { nextPage, openInBrowser, previousPage, reload } = webTexts;

interface WebPageButtonsProps {
  state: WebViewState;
  /** The URL of the current page, for analytics. */
  url: string;
  controls: () => WebViewControls | null;
  onOpenInBrowser: () => void;
}

/** The buttons of a web view: back, forward, reload, and open in the browser. */
export function WebPageButtons({
  state: { canGoBack, canGoForward },
  url,
  controls,
  onOpenInBrowser,
}: WebPageButtonsProps) {
  const fromUrl = () => ({ from_url: url });
  const pageUrl = () => ({ url });
  const button = (
    icon: IconName,
    label: string,
    eventName: string,
    eventProperties: () => EventProperties,
    onPressed: () => void,
    disabled = false,
  ) => (
    <CustomButton
      type={ButtonType.icon}
      size={ButtonSize.medium}
      accessibilityLabel={label}
      eventName={eventName}
      eventProperties={eventProperties}
      onPressed={onPressed}
      disabled={disabled}
    >
      <AppIcon name={icon} />
    </CustomButton>
  );
  return (
    <View style={{ flexDirection: 'row' }}>
      {button(
        'chevronLeft',
        previousPage,
        'browser_navigate_back',
        fromUrl,
        () => controls()?.goBack(),
        !canGoBack,
      )}
      {button(
        'chevronRight',
        nextPage,
        'browser_navigate_forward',
        fromUrl,
        () => controls()?.goForward(),
        !canGoForward,
      )}
      {button('refresh', reload, 'browser_refresh', pageUrl, () => controls()?.reload())}
      {button('openInBrowser', openInBrowser, 'open_in_browser', pageUrl, onOpenInBrowser)}
    </View>
  );
}
