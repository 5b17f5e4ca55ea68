import { useWindowDimensions } from 'react-native';
import type { GroupDeal } from '../../blocs/home/home_promos';
import { ImageService } from '../../services/image_service';
import { openAboveTabs } from '../../services/links/open_page';
import { argb, brandBlue } from '../../shared/app_colors';
import { homeTexts } from '../../strings/uk/home_texts';
import { fill } from '../../shared/fill';
import { useNavigator } from '../navigation/page_context';
import { Promo } from './promo';
import { handleButtonAction } from './promo_action';

/** Promotes the current group deal. The editors can replace its texts, picture and link. */
export function MarketplacePromo({ pitch, promo }: GroupDeal) {
  const window = useWindowDimensions();
  const navigator = useNavigator();
  const { name = '', urlString = '', winemakerName } = pitch.mobileCaseProduct ?? {};
  const { actionText, byMaker, tagText } = homeTexts.groupDeal;
  return (
    <Promo
      promo={promo}
      eventName="tap_marketplace_promo"
      eventProperties={() => ({ pitch: name, pitch_id: String(pitch.id) })}
      defaultTagColor={brandBlue}
      defaults={{
        tagText,
        title: name,
        imageUrl: ImageService.instance().caseHeadline(urlString),
        ...(winemakerName && { secondaryText: fill(byMaker, { maker: winemakerName }) }),
        actionText,
      }}
      primaryTextStyle={{
        fontSize: promo.primaryTextFontSize(window) ?? 30,
        color: argb(promo.primaryTextColor ?? 0xffffffff),
      }}
      onTap={() => {
        if (promo.contentUrl === undefined) openAboveTabs('marketplace', {});
        else handleButtonAction(promo, navigator);
      }}
    />
  );
}
