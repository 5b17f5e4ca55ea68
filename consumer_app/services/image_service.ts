import { deploymentSettings } from '../deployment_settings';
import { hasPathTraversal, pathOfSegments, pathSegment } from '../shared/url';
import type { Query } from '../shared/url';
import { AuthService } from './auth_service';

const backEndImagePath =
  /^(customer\/[^/?]+\/avatar|groups\/[^/?]+\/image|content\/assortment\/[^/?]+\/\w+)(\?|$)/;

type ItemType = 'product' | 'case' | 'winemaker';

/** Builds the URLs of pictures. Returns an empty string for unsafe names, such as "..": views then show a fallback. */
export class ImageService {
  private static readonly shared = new ImageService();

  static instance(): ImageService {
    return this.shared;
  }

  contentImage(path: string): string {
    const { contentUrl } = AuthService.instance();
    return contentUrl && emptyIfUnsafe(`${contentUrl}/${pathOfSegments(path)}`);
  }

  youtubeVideoThumbnail(videoId: string): string {
    return emptyIfUnsafe(
      `${deploymentSettings.videoSiteThumbnails}/vi/${pathSegment(videoId)}/0.jpg`,
    );
  }

  userProfilePhoto(urlString: string): string {
    return this.backEndImage(`customer/${pathSegment(urlString)}/avatar`, { size: 'large' });
  }

  currentUserProfilePhoto(): string {
    const { urlString } = AuthService.instance();
    return urlString ? this.userProfilePhoto(urlString) : '';
  }

  group(urlString: string): string {
    return this.backEndImage(`groups/${pathSegment(urlString)}/image`, { size: 'large' });
  }

  caseHeadline(urlString: string): string {
    return this.itemImage(urlString, 'headline', 'case');
  }

  winemakerHeadline(urlString: string): string {
    return this.itemImage(urlString, 'mobileHeadline', 'winemaker');
  }

  productHeadline(urlString: string): string {
    return this.itemImage(urlString, 'headline', 'product');
  }

  productBottle(urlString: string): string {
    return this.itemImage(urlString, 'mediumCutout', 'product');
  }

  winemakerBackground(urlString: string): string {
    return this.itemImage(urlString, 'background', 'winemaker');
  }

  productBackground(urlString: string): string {
    return this.itemImage(urlString, 'background', 'product');
  }

  /**
   * True if this is the URL of a picture that needs the customer's token. Never send the token to other URLs, which
   * anybody can write: some GET requests change something at the back end.
   */
  isBackEndImage(url: string): boolean {
    const backEnd = AuthService.instance().buildUrl('/');
    return (
      url.startsWith(backEnd) &&
      backEndImagePath.test(url.slice(backEnd.length)) &&
      !hasPathTraversal(url)
    );
  }

  private itemImage(urlString: string, picture: string, type: ItemType): string {
    return this.backEndImage(`content/assortment/${pathSegment(urlString)}/${picture}`, { type });
  }

  private backEndImage(path: string, query: Query): string {
    return emptyIfUnsafe(AuthService.instance().buildAuthenticatedUrl(path, query));
  }
}

const emptyIfUnsafe = (url: string) => (hasPathTraversal(url) ? '' : url);
