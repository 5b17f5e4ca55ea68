import { View } from 'react-native';
import { friendsRoutes } from '../routes/friends_routes';
import { findFriendsTexts as texts } from '../strings/uk/friends_texts';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { AppText } from '../widgets/ui_library/text/app_text';
import { TextContainer } from '../widgets/ui_library/text/text_container';

/** Explains how the contacts are used, before the app requests access to them. */
export function FindFriendsPage() {
  usePageAnalytics({ pageName: 'find_friends' });
  const navigator = useNavigator();
  return (
    <ScrollPage title={texts.title}>
      <View style={{ gap: 16 }}>
        <AppText>{texts.intro}</AppText>
        <TextContainer texts={[texts.privacy]} />
        <CustomButton
          type={ButtonType.primary}
          eventName="tap_search_contacts"
          onPressed={() => void navigator.push(friendsRoutes.findFriendsListing, {})}
        >
          {texts.search}
        </CustomButton>
      </View>
    </ScrollPage>
  );
}
