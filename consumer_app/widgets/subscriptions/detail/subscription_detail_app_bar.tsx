import { StyleSheet, View } from 'react-native';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue, iconGrey } from '../../../shared/app_colors';
import { CustomAppBar } from '../../ui_library/page/custom_app_bar';
import { AutoSizeText } from '../../ui_library/text/auto_size_text';
import { useHasLargeText } from '../../ui_library/text/text_bounds';
import { SubscriptionDetailStatusSymbol } from './subscription_detail_status_symbol';

/** Shows the date of the next case, and its status as an icon. */
export const SubscriptionDetailAppBar = ({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse | undefined;
}) => (
  <CustomAppBar
    title={
      <AutoSizeText role="headlineSmall" maxLines={useHasLargeText() ? 2 : 1} style={styles.date}>
        {winesResponse?.friendlyNextCaseText}
      </AutoSizeText>
    }
    iconColour={iconGrey}
    elevated={false}
    actionBuilder={() =>
      winesResponse && (
        <View style={styles.symbol}>
          <SubscriptionDetailStatusSymbol winesResponse={winesResponse} />
        </View>
      )
    }
  />
);

const styles = StyleSheet.create({
  date: { fontSize: 18, color: brandBlue, textAlign: 'center' },
  symbol: { marginRight: 8 },
});
