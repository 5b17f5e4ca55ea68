import { Linking, Platform } from 'react-native';

export interface UniversalLinks {
  /** The link that started the app, if one did. Without a host it is one of the website. */
  initialLink(): Promise<string | undefined>;
  /** Once it was followed. It could be there again at the next start. */
  forgetInitialLink(): void;
  onLink(listener: (link: string) => void): () => void;
}

/** The Facebook login comes back by a link of its own, which holds the customer's access token. */
function isForApp(link: string): boolean {
  return /^(https?|tavirwines):/i.test(link);
}

/** On iPhones the code can outlive its window. The next one is told of the link that the first one began with. */
let isInitialLinkOld = false;

export const universalLinks: UniversalLinks = {
  async initialLink() {
    if (isInitialLinkOld) return undefined;
    const link = await Linking.getInitialURL();
    return link && isForApp(link) ? link : undefined;
  },
  forgetInitialLink() {
    isInitialLinkOld = Platform.OS === 'ios';
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isForApp(url)) listener(url);
    });
    return () => subscription.remove();
  },
};
