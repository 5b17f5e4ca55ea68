import { deploymentSettings } from '../../deployment_settings';
import { operatingSystem } from '../../platform/operating_system';
import { urlLauncher } from '../../platform/url_launcher';
import { linkedRoutes } from '../../routes/linked_routes';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pathSegment } from '../../shared/url';
import { filmTexts as texts } from '../../strings/uk/film_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/** Opens a film in the video site's app. If that isn't installed, opens the film's web page. */
export async function openOnVideoSite(videoId: string): Promise<void> {
  const url = `${deploymentSettings.videoSite}/watch?v=${pathSegment(videoId)}`;
  if (operatingSystem.name === 'ios') {
    // Use a `youtube:` URL, which fails if the site's app isn't installed. Our app then shows the film's web page. With
    // a web URL, iOS would leave our app and open the browser.
    const isInstalled = await urlLauncher.open(url.replace(/^\w+:/, 'youtube:'));
    if (!isInstalled) void rootNavigator.push(linkedRoutes.web, { url });
    return;
  }
  if (await urlLauncher.canOpen(url)) {
    HeapService.instance().track('view_youtube_video', {
      properties: () => ({ url, video_id: videoId }),
    });
    if (await urlLauncher.open(url)) return;
  }
  await showAlertDialog({
    title: texts.couldNotLaunch,
    content: texts.couldNotOpen,
    buttons: [
      { label: strings.shared.ok, eventName: 'dismiss_youtube_error_popup', color: 'black' },
    ],
  });
}
