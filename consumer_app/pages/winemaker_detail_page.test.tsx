import { render, screen } from '@testing-library/react-native';
import { pageRoute } from '../shared/navigation/page_route';
import { scriptedBackEnd } from '../testing/back_end';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { WinemakerDetailPage } from './winemaker_detail_page';

test.each([
  [406, 'Corrigal', ["Neil's activity"]],
  [200, 'Corrigal', ['About Neil', "Neil's activity"]],
  // This winemaker has only one name.
  [200, undefined, ['About Neil', "Neil's activity"]],
])(
  'shows the section about the winemaker only if the request for its text succeeds (response status %i)',
  async (status, lastName, titles) => {
    const names = lastName ? { firstName: 'Neil', lastName } : { lastName: 'Neil' };
    const maker = { ...names, urlString: 'neil', activeProducts: [] };
    scriptedBackEnd({
      'GET winemaker/neil': { data: { maker } },
      'GET content/assortment/neil/quotePanel': { status, body: '<li>Red earth</li>' },
      'GET newwall/winemaker/neil': { data: { wallPosts: [] } },
    });
    const first = pageRoute('test', async () => () => <WinemakerDetailPage winemakerUrl="neil" />);
    await render(<AppNavigation first={first} />);
    await screen.findByText("Neil's activity");
    const found = screen.getAllByText(/^About Neil$|^Neil's/).map(({ props }) => props.children);
    expect(found).toEqual(titles);
  },
);
