import { StyleSheet, View } from 'react-native';
import { usePage } from '../../widgets/navigation/page_state';
import { MySubscriptionsTab } from '../../widgets/subscriptions/list/my_subscriptions_tab';
import { CustomAppBar } from '../../widgets/ui_library/page/custom_app_bar';

/** The customer's subscriptions as a page. What it shows has a heading of its own. */
export function MySubscriptionsPage() {
  usePage({ pageName: 'my_subscriptions' });
  return (
    <View style={styles.page}>
      <CustomAppBar elevated={false} />
      <MySubscriptionsTab />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
