import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/**
 * Denies web pages the customer's position. Finds the prototype through `navigator`: some iPhones have no global
 * `Geolocation`.
 */
const denyPositionScript = `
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
 * Denies web pages the camera, the microphone and the position, even if the app itself may use them. On Android,
 * `plugins/android/WebPages.kt` does this.
 */
export const webViewRestrictions: WebViewProps =
  Platform.OS === 'ios'
    ? {
        // Start each view without cookies, since nothing would clear them on iOS at sign-out. No page misses them: the
        // first URL identifies the customer, and all pages of a payment open in the same view.
        incognito: true,
        mediaCapturePermissionGrantType: 'deny',
        // On iOS, no option of web views denies pages the position. Without this script, a page could prompt the
        // customer for it.
        injectedJavaScriptBeforeContentLoaded: denyPositionScript,
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly: false,
      }
    : {};
