import { Fragment } from 'react';
import { useProvider } from '../shared/provider_container';
import { accountSettingsTexts as texts } from '../strings/uk/account_texts';
import { customerProvider } from '../top_level_providers';
import { accountRows, openAccountRow } from '../widgets/account/account_rows';
import { SignOutBlock } from '../widgets/account/sign_out_block';
import { SocialMediaButton } from '../widgets/account/social_media_button';
import { hasFacebookLogin } from '../widgets/login/facebook_button';
import { MessageUs } from '../widgets/help/message_us';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PaddedElement } from '../widgets/ui_library/page/padded_element';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { ActionListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';

/** Links to the settings of the customer's account, and has a button to sign out. */
export function AccountSettingsPage() {
  usePageAnalytics({
    pageName: 'account_settings',
    viewEvent: 'view_account_settings_page',
    sharesTimer: true,
  });
  const customer = useProvider(customerProvider);
  return (
    <ScrollPage title={texts.title} isPadded={false}>
      <PaddedElement>
        <MessageUs path="account_settings_page" />
        {accountRows(customer).map((row) => (
          <Fragment key={row.title}>
            <Separator />
            <ActionListTile
              text={row.title}
              largeText
              eventName="navigate_to_account_page"
              eventProperties={() => ({ page: row.title })}
              onTap={() => void openAccountRow(row)}
            />
          </Fragment>
        ))}
      </PaddedElement>
      <Separator />
      {hasFacebookLogin() && <SocialMediaButton />}
      <SignOutBlock />
    </ScrollPage>
  );
}
