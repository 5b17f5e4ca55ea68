import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/** Some iPhones have no name for what they give pages to ask with. */
const refusePosition = `
  if (navigator.geolocation) {
    const position = Object.getPrototypeOf(navigator.geolocation);
    position.getCurrentPosition = position.watchPosition = (_, tell) => {
      setTimeout(() => tell?.({ code: 1, PERMISSION_DENIED: 1, message: '' }));
      return 0;
    };
  }
  true;
`;

/**
 * No page gets the camera, the microphone or the position, whatever the customer allows the app. Android has no
 * settings for that: there, `plugins/android/WebPages.kt` refuses them.
 */
export const keptFromPages: WebViewProps =
  Platform.OS === 'ios'
    ? {
        // Cookies would outlive the customer, since nothing clears them here. So each view begins without any. The
        // website knows who is signed in by the first address, and nobody leaves the view of a payment during it.
        incognito: true,
        mediaCapturePermissionGrantType: 'deny',
        // Of the position the page itself would ask the customer.
        injectedJavaScriptBeforeContentLoaded: refusePosition,
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly: false,
      }
    : {};
