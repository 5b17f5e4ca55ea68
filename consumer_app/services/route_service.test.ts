import { pageRoute } from '../shared/navigation/page_route';
import { RouteService } from './route_service';
import type { CasePageProps, OtherProductPageProps, ProductPageProps } from './route_service';

test('opens wines on one page, and other products on another', () => {
  const opened: unknown[] = [];
  const push = (route: { name: string }, props: object) => {
    opened.push([route.name, Object.keys(props)]);
    return Promise.resolve(undefined);
  };
  const service = RouteService.create(
    { push },
    {
      product: pageRoute<ProductPageProps>('wine', () => Promise.reject(new Error())),
      otherProduct: pageRoute<OtherProductPageProps>('other', () => Promise.reject(new Error())),
      productCase: pageRoute<CasePageProps>('case', () => Promise.reject(new Error())),
    },
  );
  const options = { abstractProductFooterButton: {} as React.ReactElement };
  service.routeToProductDetail('rioja', 'search', true, options);
  service.routeToProductDetail('oil', 'search', false, options);
  expect(opened).toEqual([
    ['wine', ['productUrl', 'eventPath', 'eventProperties', 'abstractProductFooterButton']],
    ['other', ['productUrl', 'eventPath', 'eventProperties', 'isBeer']],
  ]);
});
