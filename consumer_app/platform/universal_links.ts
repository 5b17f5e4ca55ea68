import { Linking } from 'react-native';

export interface UniversalLinks {
  /** The link that started the app, if one did. Without a host it is one of the website. */
  initialLink(): Promise<string | undefined>;
  /** Once it was followed, where it would be there again at the next start. */
  forgetInitialLink?(): void;
  onLink(listener: (link: string) => void): () => void;
}

/** The Facebook login comes back by a link of its own, which holds the customer's access token. */
function isForApp(link: string): boolean {
  return /^(https?|tavirwines):/i.test(link);
}

export const universalLinks: UniversalLinks = {
  async initialLink() {
    const link = await Linking.getInitialURL();
    return link && isForApp(link) ? link : undefined;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isForApp(url)) listener(url);
    });
    return () => subscription.remove();
  },
};
