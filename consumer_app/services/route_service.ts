import type { ReactElement } from 'react';
import type { EventProperties } from '../blocs/events/bloc_heap_event';
import type { PageNavigator } from '../shared/navigation/page_navigator';
import type { PageRoute } from '../shared/navigation/page_route';

export interface OtherProductPageProps {
  productUrl: string;
  isBeer: boolean;
  /** Where in the app the page was opened, for analytics. */
  eventPath: string;
  eventProperties?: () => EventProperties;
}

export interface ProductPageProps extends Omit<OtherProductPageProps, 'isBeer'> {
  /** A button for the page's footer, instead of the usual one. */
  abstractProductFooterButton?: ReactElement;
}

export interface CasePageProps {
  caseUrl: string;
  eventPath: string;
  eventProperties?: () => EventProperties;
}

interface ProductPages {
  readonly product: PageRoute<ProductPageProps>;
  readonly otherProduct: PageRoute<OtherProductPageProps>;
  readonly productCase: PageRoute<CasePageProps>;
}

/**
 * Opens the pages of products and cases. These pages are passed in at launch: an import would be circular, since they
 * contain product cards, which call this service.
 */
export class RouteService {
  private static shared: RouteService | undefined;

  private constructor(
    private readonly navigator: Pick<PageNavigator, 'push'>,
    private readonly pages: ProductPages,
  ) {}

  static create(navigator: Pick<PageNavigator, 'push'>, pages: ProductPages): RouteService {
    return (this.shared = new RouteService(navigator, pages));
  }

  static instance(): RouteService {
    if (!this.shared) throw new Error('RouteService has not been created yet');
    return this.shared;
  }

  routeToProductDetail(
    productUrl: string,
    eventPath: string,
    isWine: boolean,
    options: Pick<ProductPageProps, 'abstractProductFooterButton' | 'eventProperties'> = {},
  ): void {
    const { abstractProductFooterButton, eventProperties } = options;
    const props = { productUrl, eventPath, eventProperties };
    if (isWine) {
      void this.navigator.push(this.pages.product, { ...props, abstractProductFooterButton });
    } else {
      void this.navigator.push(this.pages.otherProduct, { ...props, isBeer: false });
    }
  }

  routeToCaseDetail(
    caseUrl: string,
    eventPath: string,
    options: Pick<CasePageProps, 'eventProperties'> = {},
  ): void {
    void this.navigator.push(this.pages.productCase, { caseUrl, eventPath, ...options });
  }
}
