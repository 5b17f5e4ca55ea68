import { ScrollView, StyleSheet, View } from 'react-native';
import { searchBlocProvider } from '../../blocs/search_bloc';
import type { Category } from '../../model/search/category';
import type { Filter } from '../../model/search/filter';
import { SearchMethod } from '../../model/search/search_method';
import { SearchType } from '../../model/search/search_type';
import { SortOrder } from '../../model/search/sort_order';
import { groupRoutes } from '../../routes/group_routes';
import { linkedRoutes } from '../../routes/linked_routes';
import { preorderRoutes } from '../../routes/preorder_routes';
import { HeapService } from '../../services/heap_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { searchTexts as texts } from '../../strings/uk/search_texts';
import { pageTimerServiceProvider, regionProvider } from '../../top_level_providers';
import { useNavigator } from '../navigation/page_context';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { TextContainer } from '../ui_library/text/text_container';
import { browseCategories, caseCategories, styleCategories } from './categories';
import { CategoryGrid } from './category_grid';
import { openResults } from './open_results';
import { SubscriptionsGrid } from './subscriptions_grid';

/** The categories to browse on the search tab, for customers who don't type a search. */
export function BrowseContent() {
  const paddingHorizontal = useHorizontalPagePadding();
  const region = useProvider(regionProvider);
  const bloc = useProvider(searchBlocProvider);
  const navigator = useNavigator();
  const pageTimer = useProvider(pageTimerServiceProvider);
  useBlocState(bloc);
  const { topMessages = [] } = bloc;

  const showCategory = ({ searchType, title }: Category, filter: Filter | undefined) => {
    const category = filter?.selectedValues[0]?.value ?? 'All';
    HeapService.instance().track('tap_search_category', {
      properties: () => ({ category, search_type: searchType, title }),
    });
    void openResults(navigator, {
      searchMethod: SearchMethod.Tile,
      search: { searchType, filters: filter && [filter] },
      categoryTitle: title,
    });
  };
  const showAll = (searchType: SearchType, categoryTitle: string, sortOrder?: SortOrder) =>
    void openResults(navigator, {
      searchMethod: SearchMethod.Menu,
      search: { searchType, sortOrder },
      categoryTitle,
    });
  const restartTimerAfter = async (page: Promise<unknown>) => {
    await page;
    pageTimer.returnTo('search');
  };

  return (
    <FadeInWidget milliseconds={400} style={styles.page}>
      <ScrollView contentContainerStyle={{ paddingHorizontal, paddingBottom: 24 }}>
        {topMessages.length > 0 && (
          <View style={styles.messages}>
            <TextContainer texts={topMessages} />
          </View>
        )}
        <CategoryGrid
          title={texts.browse}
          categories={browseCategories(region)}
          onCategorySelected={showCategory}
        />
        <SubscriptionsGrid />
        <CategoryGrid
          title={texts.wineByStyle}
          categories={styleCategories}
          onCategorySelected={showCategory}
        />
        <CategoryGrid
          title={texts.browseCases}
          categories={caseCategories(region)}
          onCategorySelected={showCategory}
        />
        <Separator />
        <MenuRow
          text={texts.browseWinemakers}
          eventName="browse_winemakers"
          onTap={() =>
            showAll(
              SearchType.Maker,
              texts.browseWinemakers,
              SortOrder.of('sortMakers', 'popularity'),
            )
          }
        />
        <MenuRow
          text={texts.marketPlace}
          eventName="view_tavir_marketplace"
          onTap={() => void restartTimerAfter(rootNavigator.push(linkedRoutes.marketplace, {}))}
        />
        <MenuRow
          text={texts.preOrders}
          eventName="browse_preorders"
          onTap={() => void restartTimerAfter(rootNavigator.push(preorderRoutes.preorders, {}))}
        />
        <MenuRow
          text={texts.moreFromTavir}
          eventName="browse_more_from_tavir"
          onTap={() => showAll(SearchType.Other, texts.moreFromTavir)}
        />
        <MenuRow
          text={texts.browseGroups}
          eventName="browse_groups"
          onTap={() => void restartTimerAfter(navigator.push(groupRoutes.groups, {}))}
        />
      </ScrollView>
    </FadeInWidget>
  );
}

const MenuRow = (row: { text: string; eventName: string; onTap: () => void }) => (
  <>
    <ActionListTile {...row} largeText />
    <Separator />
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  messages: { paddingTop: 8, paddingBottom: 16 },
});
