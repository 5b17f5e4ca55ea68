import { StyleSheet, View } from 'react-native';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { brandBlue, iconGrey } from '../../shared/app_colors';
import { CustomAppBar } from '../ui_library/page/custom_app_bar';
import { SubscriptionDetailStatusSymbol } from './subscription_detail_status_symbol';

/** When the next case comes, and where it stands. */
export const SubscriptionDetailAppBar = ({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse | undefined;
}) => (
  <CustomAppBar
    title={winesResponse?.friendlyNextCaseText}
    titleColour={brandBlue}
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

const styles = StyleSheet.create({ symbol: { marginRight: 8 } });
