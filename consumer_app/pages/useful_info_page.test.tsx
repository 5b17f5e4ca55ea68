import { render, screen, userEvent } from '@testing-library/react-native';
import { productionConfig } from '../app_config';
import { urlLauncher } from '../platform/url_launcher.fake';
import { webView } from '../platform/web_view.fake';
import { helpRoutes } from '../routes/help_routes';
import { MetadataService } from '../services/metadata_service';
import { PlatformService } from '../services/platform_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => {
  endLifetime('app');
  urlLauncher.reset();
});

async function press(...names: string[]) {
  for (const name of names) {
    await userEvent.press(screen.getByRole('button', { name }));
    await settle();
  }
}

async function openInformation() {
  const platformService = new PlatformService();
  MetadataService.create({
    config: () => productionConfig,
    platformService: () => platformService,
  });
  await localShop();
  await render(<AppNavigation first={helpRoutes.usefulInfo} />);
  await settle();
}

test.each([
  [['Help & FAQs'], '/help'],
  [['About', 'Privacy Policy'], '/content/mobile-app/app-privacy.html'],
  [['About', 'Terms & Conditions'], '/content/mobile-app/app-terms.html'],
])('opens the matching page of the website after a press on %j', async (names, path) => {
  await openInformation();
  await press(...names);
  expect(rootNavigator.topPage()?.name).toBe('web');
  expect(new URL(webView.shown[0]!).pathname).toBe(path);
});

test("adds the app's version and the device to a bug report, and shows the shop's email address if the device can't send emails", async () => {
  await openInformation();
  await press('Report a bug');
  const [mail = ''] = urlLauncher.opened;
  expect(decodeURIComponent(mail)).toMatch(
    /^mailto:app-feedback@tavirwines.example\?subject=I'd like to report a bug!&body=\n\nANDROID_3.4.1_512 Pixel 6_33 104217 UK$/,
  );
  urlLauncher.accepts = () => false;
  await press('Report a bug');
  expect(screen.getByText(/write to app-feedback@tavirwines.example from/)).toBeOnTheScreen();
  await press('Ok', 'About');
  expect(screen.getByText('Version 3.4.1 (512)')).toBeOnTheScreen();
});
