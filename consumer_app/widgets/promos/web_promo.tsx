import { useWindowDimensions } from 'react-native';
import type { ViewStyle } from 'react-native';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { alertRed, argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useNavigator } from '../navigation/page_context';
import { Promo } from './promo';
import { handleButtonAction } from './promo_action';
import { fontOf } from './promo_style';

const boldWeight = 6;

/** A promotion by the shop's editors, who also set the target of its button. */
export function WebPromo({
  webPromoData,
  padding,
  eventName = 'load_web_promo',
}: {
  webPromoData: WebPromoData;
  padding?: ViewStyle;
  eventName?: string;
}) {
  const window = useWindowDimensions();
  const navigator = useNavigator();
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

/** A promotion that is shown as a banner, between other content of a page. */
export function WebBannerPromo(props: { webPromoData: WebPromoData; eventName: string }) {
  const paddingHorizontal = useHorizontalPagePadding();
  return <WebPromo {...props} padding={{ paddingHorizontal, paddingVertical: 16 }} />;
}
