import { Text } from 'react-native';
import { fonts } from '../../app_theme_data';
import { FormatService } from '../../services/format_service';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { AppText } from '../ui_library/text/app_text';

/** Shows when a deal will be delivered. Renders nothing if the deal has no delivery date yet. */
export const ExpectedDeliveryDate = ({ date }: { date: Date | undefined }) =>
  date && (
    <AppText>
      {texts.deliveryDate}
      <Text style={{ fontFamily: fonts.robotoBold }}>
        {FormatService.instance().longDate.format(date)}
      </Text>
    </AppText>
  );
