import { operatingSystem } from '../../platform/operating_system.fake';
import { urlLauncher } from '../../platform/url_launcher.fake';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { scriptedBackEnd } from '../../testing/back_end';
import { openOnVideoSite } from './open_on_video_site';

jest.mock('../ui_library/messages/alert_dialog', () => ({
  showAlertDialog: ({ title }: { title: string }) => void mockDialogs.push(title),
}));
const mockDialogs: string[] = [];

const site = 'https://video-site.example/watch?v=a%2Fb';
const app = site.replace('https', 'youtube');

afterEach(() => {
  operatingSystem.reset();
  urlLauncher.reset();
  rootNavigator.reset();
});

test.each([
  ['an iPhone with the app', 'ios', /^youtube:/, [app], [], []],
  ['an iPhone without it', 'ios', /^https:/, [], ['web'], []],
  ['Android', 'android', /^https:/, [site], [], []],
  ['a device without a browser', 'android', /^tel:/, [], [], ['Could not launch YouTube']],
] as const)(
  'opens a film in the app of the video site, or else on its website, or else shows an error: %s',
  async (_, name, accepted, opened, pages, dialogs) => {
    scriptedBackEnd({});
    operatingSystem.name = name;
    urlLauncher.accepts = (url) => accepted.test(url);
    await openOnVideoSite('a/b');
    expect(urlLauncher.opened).toEqual(opened);
    expect(rootNavigator.opened.map((page) => page.name)).toEqual(pages);
    expect(mockDialogs.splice(0)).toEqual(dialogs);
  },
);
