import { useWindowDimensions } from 'react-native';
import type { ViewStyle } from 'react-native';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { alertRed, argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { useNavigator } from '../navigation/page_context';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { Promo } from './promo';
import { handleButtonAction } from './promo_action';
import { fontOf } from './promo_look';

const boldWeight = 6;

/** One of the editors' promotions. Its button leads where they want. */
export function WebPromo({
  webPromoData,
  padding,
  eventName = 'load_web_promo',
}: {
  webPromoData: WebPromoData | undefined;
  padding?: ViewStyle;
  eventName?: string;
}) {
  const window = useWindowDimensions();
  const navigator = useNavigator();
  if (!webPromoData) return <FetchingIndicator />;
  const { fontFamily, fontWeightIndex = boldWeight, primaryTextColor = 0xff383838 } = webPromoData;
  return (
    <Promo
      promo={webPromoData}
      eventName={eventName}
      defaultTagColor={alertRed}
      padding={padding}
      primaryTextStyle={{
        fontSize: webPromoData.primaryTextFontSize(window) ?? 30,
        fontFamily: fontOf(fontFamily, fontWeightIndex),
        color: argb(primaryTextColor),
      }}
      onTap={() => handleButtonAction(webPromoData, navigator)}
    />
  );
}

/** A promotion between other things, where it is a banner. */
export function WebBannerPromo(props: {
  webPromoData: WebPromoData | undefined;
  eventName: string;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  return <WebPromo {...props} padding={{ paddingHorizontal, paddingVertical: 16 }} />;
}
