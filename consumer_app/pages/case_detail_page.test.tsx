import { act, render, screen } from '@testing-library/react-native';
import { productRoutes } from '../routes/product_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

/** Matches the texts that this test compares: the savings, kind, delivery and contents of a case, or an error. */
const variableTexts =
  /^(MIXED|BEER|SPARKLING|You Save|Sorvins Save)$|^Meet the|retrieved|[Dd]elivery on this case/;

const emma = 'emma.harding@example.com';
const daniel = 'daniel.okafor@example.com';
const wines = 'Meet the wines in the case...';

test.each<[caseUrl: string, emailAddress: string, shown: string[]]>([
  ['case-mixed', emma, ['You Save', 'MIXED', 'You Save', wines]],
  ['case-mixed', daniel, ['Sorvins Save', 'MIXED', 'Sorvins Save', wines]],
  ['case-beer', emma, ['You Save', 'BEER', 'You Save', 'Meet the beers in the case...']],
  [
    'case-free-and-special-delivery',
    emma,
    ['You Save', 'MIXED', 'You Save', 'Free and Quick delivery on this case', wines],
  ],
  [
    'case-special-delivery',
    emma,
    ['You Save', 'SPARKLING', 'You Save', 'Quick Delivery on this case', wines],
  ],
  ['case-pre-order', emma, ['You Save', wines]],
  ['case-unknown', emma, ['Product could not be retrieved, tap to refresh']],
])(
  'shows the savings, kind, delivery and contents of %s to %s',
  async (caseUrl, emailAddress, shown) => {
    await localShop({}, { emailAddress });
    await render(<AppNavigation first={pageRoute('first', async () => () => null)} />);
    await settle();
    const props = { caseUrl, eventPath: 'test' };
    await act(() => void rootNavigator.push(productRoutes.productCase, props));
    await settle(3000);
    const texts = screen
      .queryAllByText(variableTexts)
      .map(({ props: { children } }) => [children].flat()[0]);
    expect(texts).toEqual(shown);
  },
);
