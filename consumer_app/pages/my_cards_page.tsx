import { StyleSheet } from 'react-native';
import {
  MyCardsEventFetch,
  MyCardsEventTransferSubscriptions,
} from '../blocs/events/bloc_my_cards_event';
import { MyCardsBloc } from '../blocs/my_cards_bloc';
import { CreditCard } from '../model/cards/credit_card';
import { cardRoutes } from '../routes/card_routes';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { paymentTexts as texts } from '../strings/uk/payment_texts';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { CardRow } from '../widgets/payment_cards/card_row';
import { SavedItemsList } from '../widgets/saved_items/saved_items_list';
import { showTransferSheet } from '../widgets/saved_items/transfer_subscription_sheet';
import { useAppBarScroll } from '../widgets/ui_library/page/animated_app_bar';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

const load = () => new MyCardsEventFetch();

export function MyCardsPage() {
  usePageAnalytics({ pageName: 'my_cards', viewEvent: 'view_my_cards_page' });
  const navigator = useNavigator();
  const paddingHorizontal = useHorizontalPagePadding();
  const scroll = useAppBarScroll();
  const bloc = useOwnedBloc(() => new MyCardsBloc(), load);
  const { state } = useBlocState(bloc);

  useBlocEffect(
    bloc,
    ({ cardRemoved, transferringCard }) => {
      if (cardRemoved) showSnackBar(texts.removed, { replacesCurrent: true });
      if (transferringCard) askForOtherCard(bloc, transferringCard);
    },
    { replay: true },
  );
  const add = async () => {
    const message = await navigator.push(cardRoutes.addCard, { defaultCard: bloc.defaultCard });
    if (message === undefined) return;
    bloc.emitEvent(load());
    showSnackBar(message, { replacesCurrent: true });
  };

  return (
    <ScrollPage title={texts.title} scroll={scroll} isPadded={false}>
      <LoadableView
        data={bloc.cards}
        hasFailed={state?.hasNetworkFailure}
        skeleton={<FetchingIndicator height={160} />}
        onRetry={() => bloc.emitEvent(load())}
      >
        {(cards) => (
          <>
            <AppText style={[styles.hint, { paddingHorizontal }]}>{texts.hint}</AppText>
            <SavedItemsList
              items={cards}
              newItem={{ label: strings.shared.addNewCard, onTap: () => void add() }}
              emptyMessage={{ title: texts.none, text: texts.addAbove }}
              renderRow={(card, allowRemove) => (
                <CardRow
                  bloc={bloc}
                  card={card}
                  allowRemove={allowRemove}
                  scrollOffset={scroll.offset}
                  onVerify={() => void verifyCard(bloc, card)}
                />
              )}
            />
          </>
        )}
      </LoadableView>
    </ScrollPage>
  );
}

function askForOtherCard(bloc: MyCardsBloc, transferringCard: CreditCard): void {
  const others = bloc.cards?.filter(({ id }) => id !== transferringCard.id) ?? [];
  void showTransferSheet({
    kind: 'card',
    subscriptions: transferringCard.linkedCustomerSubscriptions,
    items: CreditCard.menuItems(others),
    bloc,
    isRemoved: ({ cardRemoved }) =>
      cardRemoved && !bloc.cards?.some(({ id }) => id === transferringCard.id),
    path: 'my_cards_page',
    onTransfer(chosen) {
      const card = others.find(({ id }) => id === chosen);
      if (card) bloc.emitEvent(new MyCardsEventTransferSubscriptions(card, transferringCard));
    },
  });
}

async function verifyCard(bloc: MyCardsBloc, card: CreditCard): Promise<void> {
  const result = await rootNavigator.push(cardRoutes.verifyCard, {
    creditCardId: card.id,
    billingAddressId: card.billingAddressId,
    cardVerificationAttempts: card.cardVerificationAttempts,
    defaultCard: bloc.defaultCard,
  });
  card.cardVerificationAttempts += 1;
  if (result?.reference !== undefined) bloc.emitEvent(load());
  else if (result?.errorMessage !== undefined) {
    showSnackBar(result.errorMessage, { replacesCurrent: true, duration: 8_000 });
  }
}

const styles = StyleSheet.create({
  hint: { marginBottom: 16 },
});
