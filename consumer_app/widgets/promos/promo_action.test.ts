import { WebPromoData } from '../../model/promos/web_promo_data';
import { urlLauncher } from '../../platform/url_launcher.fake';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { scriptedBackEnd } from '../../testing/back_end';
import { settled } from '../../testing/bloc_states';
import { startSession } from '../../testing/session';
import { handleButtonAction } from './promo_action';

test('a promotion leads to its page inside the app, also where the shop sends the customer on', async () => {
  await startSession(scriptedBackEnd({}).session, 'token');
  rootNavigator.reset();
  urlLauncher.reset();
  const promo = new WebPromoData();
  promo.setText('isActionURL', 'true');
  promo.setText('contentUrl', 'tavirwines://content/redirect?path=https://blog.example/1');
  handleButtonAction(promo, rootNavigator);
  await settled();
  expect(rootNavigator.opened).toMatchObject([{ props: { address: 'https://blog.example/1' } }]);
  expect(urlLauncher.opened).toEqual([]);
});
