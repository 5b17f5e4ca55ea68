import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/**
 * Denies web pages the customer's position. Finds the prototype through `navigator`: some iPhones have no global
 * `Geolocation`.
 */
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
 * Denies web pages the camera, the microphone and the position, whatever the customer has allowed the app. Android has
 * no settings for this: there, `plugins/android/WebPages.kt` refuses them.
 */
export const webViewRestrictions: WebViewProps =
  Platform.OS === 'ios'
    ? {
        // Start each view without cookies: on iOS, nothing would clear them at sign-out. The website identifies the
        // customer by the first URL, and a payment never leaves its view.
        incognito: true,
        mediaCapturePermissionGrantType: 'deny',
        // iOS has no setting for the position: a page would prompt the customer itself.
        injectedJavaScriptBeforeContentLoaded: refusePosition,
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly: false,
      }
    : {};
