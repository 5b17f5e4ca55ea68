import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasketEventFetch, BasketEventFetchSummary } from '../blocs/events/bloc_basket_event';
import { HomeEventFetchPromo } from '../blocs/events/bloc_home_event';
import { HomeBloc } from '../blocs/home_bloc';
import { AssortmentType } from '../model/product/assortment_type';
import { strings } from '../services/string_service';
import { useHorizontalPagePadding } from '../shared/page_padding';
import { HomePromotions } from '../widgets/home/home_promotions';
import { usePage } from '../widgets/navigation/page_state';
import { useProvider } from '../shared/provider_container';
import { fill } from '../strings_config';
import { basketBlocProvider, customerProvider } from '../top_level_providers';
import { AppText } from '../widgets/ui_library/text/app_text';
import { CustomAppBar } from '../widgets/ui_library/page/custom_app_bar';
import { WineList } from '../widgets/wine_list/wine_list';

export function HomePage() {
  usePage({ pageName: 'home' });
  const customer = useProvider(customerProvider);
  const basketBloc = useProvider(basketBlocProvider);
  useEffect(() => {
    basketBloc.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: true }));
    basketBloc.emitEvent(new BasketEventFetchSummary({ skipIfRecent: true }));
  }, [basketBloc]);
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={styles.page}>
      <CustomAppBar
        title={fill(strings.tabs.greeting, { firstName: customer?.firstName ?? '' })}
        hideBackButton
      />
      <WineList
        assortmentType={AssortmentType.BestSellers}
        eventPath="home"
        header={
          <>
            <HomePromotions />
            <AppText role="displayMedium" isHeading style={[styles.title, { paddingHorizontal }]}>
              {strings.tabs.bestSellers}
            </AppText>
          </>
        }
        onRefresh={() => HomeBloc.instance().emitEvent(new HomeEventFetchPromo())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  title: { paddingTop: 24, paddingBottom: 8 },
});
