import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../app_theme_data';
import { contactPictures } from '../images/contact_pictures';
import { openContact } from '../services/links/open_contact';
import { StringService, strings } from '../services/string_service';
import { company } from '../strings/uk/company_texts';
import { contactTexts as texts } from '../strings/uk/contact_texts';
import { MessageUs } from '../widgets/help/message_us';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { Drawing } from '../widgets/pictures/drawing';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { CustomListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';
import { TextLink } from '../widgets/ui_library/text/text_link';

const ownPath = 'contact_us_page';

const advisors = [
  { method: 'email', title: texts.emailAdvisor, url: `mailto:${strings.support.email}` },
  { method: 'phone', title: texts.callAdvisor, url: `tel:${strings.support.phoneDialled}` },
] as const;

/** Lists all ways to contact the shop. `path` is the page that opened this one, for analytics. */
export function ContactUsPage({ path }: { path: string }) {
  usePageAnalytics({
    pageName: 'contact_us',
    viewEvent: 'view_contact_us_page',
    viewProperties: () => ({ route: path }),
  });
  return (
    <ScrollPage title={texts.title}>
      <MessageUs path={ownPath} />
      <Separator />
      {advisors.map(({ url, method, title }) => (
        <Fragment key={method}>
          <CustomListTile
            title={<AppText role="headlineMedium">{title}</AppText>}
            trailing={<Drawing picture={contactPictures[method]} />}
            trailingWidth={contactPictures[method].width}
            eventName="tap_contact_us_button"
            eventProperties={() => ({ method })}
            onTap={() => void openContact(url)}
          />
          <Separator />
        </Fragment>
      ))}
      <WrittenContacts />
    </ScrollPage>
  );
}

/** Shows the contact details as text, so that customers can use them on another device. */
function WrittenContacts() {
  const service = StringService.instance();
  const links = [
    { label: strings.kit.emailUs, link: service.buildEmailCustomerSupportTextSpan(ownPath) },
    { label: strings.kit.callUs, link: service.buildPhoneCustomerSupportTextSpan(ownPath) },
  ];
  return (
    <View style={styles.contacts}>
      {links.map(({ label, link }) => (
        <View key={label} style={styles.contact}>
          <AppText role="titleSmall">{label}</AppText>
          <TextLink text={link.text} style={styles.link} onTap={link.action} />
        </View>
      ))}
      <View style={styles.contact}>
        <AppText role="titleSmall">{texts.writeToUs}</AppText>
        <AppText selectable>{company.postalAddress}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  contacts: { gap: 24, marginTop: 16, marginBottom: 24 },
  contact: { alignItems: 'flex-start', gap: 4 },
  link: { fontFamily: fonts.robotoBold },
});
