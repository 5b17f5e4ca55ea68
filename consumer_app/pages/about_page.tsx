import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceInfo } from '../platform/device_info';
import { fill } from '../shared/fill';
import { aboutTexts as texts } from '../strings/uk/help_texts';
import { openWebsitePage } from '../widgets/help/open_website_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { ActionListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Shows the app's version and the company's details, and links to the privacy policy and the terms. */
export function AboutPage() {
  usePageAnalytics({ pageName: 'about', viewEvent: 'view_about_page' });
  const version = useVersion();
  const [year] = useState(() => String(new Date().getFullYear()));
  return (
    <ScrollPage title={texts.title}>
      <Separator />
      <ActionListTile
        text={texts.privacy}
        eventName="tap_view_privacy_policy"
        onTap={() => void openWebsitePage('privacy_policy', 'content/mobile-app/app-privacy.html')}
      />
      <Separator />
      <ActionListTile
        text={texts.terms}
        eventName="tap_view_terms_and_conditions"
        onTap={() => void openWebsitePage('terms_conditions', 'content/mobile-app/app-terms.html')}
      />
      <Separator />
      <View style={styles.facts}>
        <AppText role="titleSmall">{texts.app}</AppText>
        <AppText role="titleSmall" selectable>
          {fill(texts.version, { version })}
        </AppText>
        <AppText role="titleSmall">{fill(texts.copyright, { year })}</AppText>
        <AppText selectable style={styles.legal}>
          {texts.legal}
        </AppText>
      </View>
    </ScrollPage>
  );
}

/** Returns the app's version, or an empty text if the version hasn't loaded. */
function useVersion(): string {
  const [version, setVersion] = useState('');
  useEffect(() => {
    deviceInfo.packageInfo().then(
      ({ buildNumber, version }) => setVersion(`${version} (${buildNumber})`),
      () => {},
    );
  }, []);
  return version;
}

const styles = StyleSheet.create({
  facts: { marginTop: 24, gap: 24 },
  legal: { fontSize: 14, lineHeight: 14 * 1.1 },
});
