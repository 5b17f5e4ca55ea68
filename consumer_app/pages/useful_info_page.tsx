import { Fragment } from 'react';
import { coreRoutes } from '../routes/core_routes';
import { helpRoutes } from '../routes/help_routes';
import { HeapService } from '../services/heap_service';
import { openContact } from '../services/links/open_contact';
import { MetadataService } from '../services/metadata_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { contactTexts } from '../strings/uk/contact_texts';
import { usefulInfoTexts as texts } from '../strings/uk/help_texts';
import { openWebsitePage } from '../widgets/help/open_website_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { ActionListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';

const eventName = 'tap_useful_information_tile';

async function reportBug(): Promise<void> {
  const mail = await MetadataService.instance().buildReportBugEmailUrl(false);
  HeapService.instance().track(eventName, {
    properties: () => ({ tile: texts.reportBug, action: 'email', action_string: mail }),
  });
  await openContact(`mailto:${mail}`);
}

const pages = [
  { title: texts.about, open: () => rootNavigator.push(helpRoutes.about, {}) },
  { title: texts.help, open: () => openWebsitePage('help', 'help', texts.help) },
  {
    title: contactTexts.title,
    open: () => rootNavigator.push(helpRoutes.contactUs, { path: 'useful_info_page' }),
  },
  { title: texts.replayWelcome, open: () => rootNavigator.push(coreRoutes.onboarding, {}) },
];

/** Links to help, contacts and information about the app. */
export function UsefulInfoPage() {
  usePageAnalytics({ pageName: 'useful_info' });
  return (
    <ScrollPage title={texts.title}>
      {pages.map(({ title, open }) => (
        <Fragment key={title}>
          <ActionListTile
            text={title}
            eventName={eventName}
            eventProperties={() => ({ tile: title })}
            onTap={() => void open()}
          />
          <Separator spacingMultiplier={0} />
        </Fragment>
      ))}
      <ActionListTile text={texts.reportBug} eventName={undefined} onTap={() => void reportBug()} />
      <Separator spacingMultiplier={0} />
    </ScrollPage>
  );
}
