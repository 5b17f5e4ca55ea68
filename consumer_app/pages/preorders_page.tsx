import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreordersBloc, PreordersEventFetch } from '../blocs/preorders_bloc';
import type { Case } from '../model/product/case';
import { preorderRoutes } from '../routes/preorder_routes';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { preorderTexts as texts } from '../strings/uk/product_page_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { CaseCard } from '../widgets/product_cards/case_card';
import { ConfirmationType } from '../widgets/ui_library/buttons/button_enums';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../widgets/ui_library/rows/separator';

/** Lists the cases that can be ordered before they are in stock. */
export function PreordersPage() {
  usePageAnalytics({ pageName: 'browse_preorders' });
  const bloc = useOwnedBloc(
    () => new PreordersBloc(),
    () => new PreordersEventFetch(),
  );
  const { version } = useBlocState(bloc);
  const { hasFailed, value: preorders } = bloc.preorders;
  const load = useCallback(() => bloc.emitEvent(new PreordersEventFetch()), [bloc]);
  return (
    <ListPage
      title={texts.title}
      header={<Separator spacingMultiplier={2} />}
      // Keep the loaded cases if a reload fails.
      list={{ items: preorders, hasMore: false, hasFailed: !preorders && hasFailed }}
      onLoad={load}
      renderItem={renderPreorder}
      keyOf={keyOf}
      version={version}
      skeleton={<FetchingIndicator />}
      emptyView={<ErrorText message={texts.none} onTap={load} />}
    />
  );
}

const keyOf = ({ urlString }: Case, index: number) => urlString ?? String(index);

function renderPreorder(product: Case) {
  const { name, urlString = '' } = product;
  return (
    <View style={styles.card}>
      <CaseCard
        product={product}
        soldOut
        showOutOfStock
        path="preorders_page"
        confirmationType={ConfirmationType.snackBar}
        eventName="view_preorder_detail_page"
        eventProperties={() => ({ preorder: name, preorder_url: urlString })}
        onTap={() => void rootNavigator.push(preorderRoutes.preorder, { caseUrl: urlString })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { paddingBottom: 8 } });
