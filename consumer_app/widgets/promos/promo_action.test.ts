import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { WebPromoData } from '../../model/promos/web_promo_data';
import { urlLauncher } from '../../platform/url_launcher.fake';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { endLifetime } from '../../shared/singletons';
import { settled } from '../../testing/bloc_states';
import { scriptedBackEnd } from '../../testing/back_end';
import { handleButtonAction } from './promo_action';

const website = 'https://www.tavirwines.example';
const isActionURL = 'true';

beforeEach(() => {
  scriptedBackEnd({});
  rootNavigator.reset();
  urlLauncher.reset();
});
afterEach(() => endLifetime('app'));

test.each<[Partial<WebPromoData>, opened: string[]]>([
  [{}, []],
  [{ contentUrl: '/basket' }, ['tab /basket']],
  [{ contentUrl: 'not an address', isActionURL }, []],
  [{ contentUrl: `${website}/promo/autumn`, isActionURL }, ['promo']],
  [{ contentUrl: `${website}/help`, isActionURL }, [`browser ${website}/help`]],
  [{ contentUrl: `${website}/help`, isActionURL, internalWebView: true }, ['web']],
  [{ contentUrl: `${website}/help`, isActionURL, forceBrowserOpen: false }, ['web']],
  [
    { contentUrl: `${website}/promo/autumn`, isActionURL, forceBrowserOpen: true },
    [`browser ${website}/promo/autumn`],
  ],
  [
    {
      contentUrl: `${website}/promo/autumn`,
      isActionURL,
      forceBrowserOpen: true,
      internalWebView: true,
    },
    ['web'],
  ],
  // A redirect to another website opens inside the app, because promotions come from the shop.
  [
    { contentUrl: 'tavirwines://content/redirect?path=https://blog.example/1', isActionURL },
    ['web'],
  ],
])('opens the target of a promotion with %j', async (values, opened) => {
  handleButtonAction(Object.assign(new WebPromoData(), values), rootNavigator);
  await settled();
  const tabs = BottomNavigationBloc.instance().state.latest?.paths ?? [];
  expect([
    ...rootNavigator.opened.map(({ name }) => name),
    ...tabs.map((path) => `tab ${path}`),
    ...urlLauncher.opened.map((address) => `browser ${address}`),
  ]).toEqual(opened);
});
