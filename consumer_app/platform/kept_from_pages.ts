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
        mediaCapturePermissionGrantType: 'deny',
        // Of the position the page itself would ask the customer.
        injectedJavaScriptBeforeContentLoaded: refusePosition,
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly: false,
      }
    : {};
