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
        // Delete the cookies of a web view when it closes: iOS would keep them after sign-out. The next view doesn't
        // need them, since its first request identifies the customer.
        incognito: true,
        mediaCapturePermissionGrantType: 'deny',
        // On iOS, no option of web views denies pages the position. Without this script, a page could prompt the
        // customer for it.
        injectedJavaScriptBeforeContentLoaded: denyPositionScript,
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly: false,
      }
    : {};
